/** Templates hand lists over as records with the positions as keys; this gives the list back. */
export const toList = <T>(list: readonly T[] | Record<string, T> | null | undefined): T[] =>
  Object.values(list ?? {});
