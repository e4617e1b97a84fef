/** Makes the body of a page fill the screen. */
export const fillScreen = (backgroundColor?: string) => ({
  rootContainerStyle: { flex: 1 },
  contentContainerStyle: { flex: 1, ...(backgroundColor && { backgroundColor }) },
});
