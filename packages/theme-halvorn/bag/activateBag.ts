/** The bag’s actions, and its rules for garments that belong together. */
export function activateBag(): void {}
