/** Such as "2 stores". */
export const countStores = (count: number): string => `${count} ${count === 1 ? 'store' : 'stores'}`;
