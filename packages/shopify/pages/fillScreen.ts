/**
 * Makes the body of a page fill the screen. Each page gets styles of its own, since plug-ins change pages in place.
 */
export const fillScreen = (backgroundColor?: string) => ({
  rootContainerStyle: { flex: 1 },
  contentContainerStyle: { flex: 1, ...(backgroundColor && { backgroundColor }) },
});
