/**
 * Whether a moment lies less than so many milliseconds back. One that is still to come doesn't: the clock was set back
 * since, and whoever waited for that moment to pass could wait for days.
 */
export function isRecent(moment: number, milliseconds: number): boolean {
  const passed = Date.now() - moment;
  return passed >= 0 && passed < milliseconds;
}
