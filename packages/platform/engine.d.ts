// What the phones' engine has beyond the editions of the language that `tsconfig.phone.json` names.

interface ReadonlyArray<T> {
  findLast(fits: (value: T, index: number) => unknown): T | undefined;
  findLastIndex(fits: (value: T, index: number) => unknown): number;
}

interface Array<T> {
  findLast(fits: (value: T, index: number) => unknown): T | undefined;
  findLastIndex(fits: (value: T, index: number) => unknown): number;
}

interface ErrorConstructor {
  captureStackTrace(error: object, above?: unknown): void;
}

interface String {
  matchAll(form: RegExp): IterableIterator<RegExpExecArray>;
}
