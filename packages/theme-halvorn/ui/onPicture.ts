/** Keeps a light text readable wherever it comes to lie on a picture or a film. */
export const onPicture = {
  textShadowColor: '#151515A6',
  textShadowOffset: { width: 0, height: 1 },
  textShadowRadius: 12,
} as const;
