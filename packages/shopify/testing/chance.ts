/** Numbers that look random and are the same in every run. */
export function createRandom(seed: number) {
  let state = seed;
  const next = () => {
    state = (Math.imul(state, 1664525) + 1013904223) >>> 0;
    return state / 2 ** 32;
  };
  return {
    chance: (share: number) => next() < share,
    upTo: (count: number) => Math.floor(next() * count),
    pick: <T>(list: readonly T[]) => list[Math.floor(next() * list.length)] as T,
  };
}

/** Lets that many steps of other work go first. */
export const turns = async (count: number) => {
  for (let turn = 0; turn < count; turn++) await null;
};
