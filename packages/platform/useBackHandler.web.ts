/** A browser's back button leads through its history, which pages don't hold up. */
export function useBackHandler(_onBack: () => boolean): void {}
