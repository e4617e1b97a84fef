/** How an icon is called where nothing else names it: "shopping-bag" is read as "Shopping bag". */
export const inWords = (iconName = ''): string =>
  (iconName.charAt(0).toUpperCase() + iconName.slice(1)).replaceAll('-', ' ').trim();
