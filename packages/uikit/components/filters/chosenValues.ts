/** What is chosen, by the keys of the filters. Its owner keeps it and sees each change, so it is changed in place. */
export interface ChosenValues {
  app_filter: Record<string, unknown[]>;
}

export const isChosen = ({ app_filter }: ChosenValues, key: string, value: unknown): boolean =>
  app_filter[key]?.includes(value) ?? false;

export function choose({ app_filter }: ChosenValues, key: string, value: unknown, isTicked: boolean): void {
  const others = (app_filter[key] ?? []).filter((entry) => entry !== value);
  app_filter[key] = isTicked ? [...others, value] : others;
}

export function chooseNothing(chosen: ChosenValues): void {
  chosen.app_filter = {};
}
