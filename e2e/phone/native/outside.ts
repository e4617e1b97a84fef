/** What a phone keeps while it is off: what apps have stored, and in its keychain. */
export interface Memory {
  stored: Map<string, string>;
  secrets: Map<string, string>;
  /** Nobody has unlocked it since it was switched on: nothing of this can be read or written, and no app is in front. */
  isLocked: boolean;
}

export interface WebRequest {
  url: string;
  method?: string;
  headers?: [string, string][];
  body?: string;
}

export interface WebAnswer {
  url: string;
  status: number;
  headers: [string, string][];
  text: string;
}

/** What the native side itself needs from the machine that it runs on. */
export interface Outside {
  platform: 'android' | 'ios';
  hasFirebase: boolean;
  /** What the app's libraries call of Firebase. */
  firebaseCalls: string[];
  memory: Memory;
  /** The global object of the engine that draws animations. */
  animations: object;
  now(): number;
  randomUuid(): string;
  log(level: string, message: string): void;
  /** Hears of each call that the app makes to a native module. */
  checkCall?(call: string, given: unknown[]): void;
  /** For what would end the app on a phone. */
  fail(error: unknown): void;
  setTimer(task: () => void, delay: number, repeats?: boolean): number;
  clearTimer(id: number): void;
  /** Answers nothing when the address can't be reached. */
  request(request: WebRequest, tell: (answer?: WebAnswer) => void): void;
  /** Called when all is ready for the app's code, which runs next. */
  onReady?(): void;
  /** Gets the root of what React has drawn, each time that it has drawn something. */
  onDrawn?(root: object): void;
}

declare const host: Outside;
export const outside = host;
