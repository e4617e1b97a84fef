const twoDigits = (value: number) => String(value).padStart(2, '0');

/** A time in seconds as a player's clock shows it, such as "1:05" or "1:00:05". */
export function humanizeVideoDuration(seconds: number): string {
  const whole = Math.floor(seconds) || 0;
  const hours = Math.floor(whole / 3600);
  const minutes = Math.floor(whole / 60) % 60;
  const start = hours ? `${hours}:${twoDigits(minutes)}` : String(minutes);
  return `${start}:${twoDigits(whole % 60)}`;
}
