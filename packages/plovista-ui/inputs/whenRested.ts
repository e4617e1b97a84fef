/** Calls with the last text once no further one has come for a while. */
export function whenRested(interval: number, action?: (text: string) => void) {
  let timer: ReturnType<typeof setTimeout> | undefined;
  return {
    call(text: string) {
      clearTimeout(timer);
      timer = setTimeout(() => action?.(text), interval);
    },
    cancel: () => clearTimeout(timer),
  };
}
