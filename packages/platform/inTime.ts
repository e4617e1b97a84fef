/** What work gives, or `otherwise` when that takes longer than so many milliseconds. The work itself goes on. */
export async function inTime<T, Late = undefined>(
  work: Promise<T>,
  limit: number,
  otherwise?: Late,
): Promise<T | Late> {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const late = new Promise<Late>((resolve) => {
    timer = setTimeout(() => resolve(otherwise as Late), limit);
  });
  try {
    return await Promise.race([work, late]);
  } finally {
    clearTimeout(timer);
  }
}
