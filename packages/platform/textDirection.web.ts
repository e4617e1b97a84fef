/** A browser turns the layout at once. */
export const textDirection = {
  isRightToLeft: (): boolean => document.documentElement.dir === 'rtl',

  set(rightToLeft: boolean): void {
    document.documentElement.dir = rightToLeft ? 'rtl' : 'ltr';
  },
};
