/**
 * What a promise gives, or `otherwise` once it has taken that many milliseconds. What it stands for goes on all the same.
 */
export async function within<T, Late = undefined>(
  milliseconds: number,
  promise: Promise<T>,
  otherwise?: Late,
): Promise<T | Late> {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const late = new Promise<Late>((resolve) => {
    timer = setTimeout(() => resolve(otherwise as Late), milliseconds);
  });
  try {
    return await Promise.race([promise, late]);
  } finally {
    clearTimeout(timer);
  }
}
