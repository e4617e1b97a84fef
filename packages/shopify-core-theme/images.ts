/** The theme's own pictures. */
export const Images = {
  box: require('./assets/images/box.png'),
  cross_line: require('./assets/images/cross-line.png'),
};
