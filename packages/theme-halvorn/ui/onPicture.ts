/** Keeps a light text readable wherever it comes to lie on a picture or a film. */
export const onPicture = {
  textShadowColor: '#151515D9',
  textShadowOffset: { width: 0, height: 1 },
  textShadowRadius: 8,
} as const;
