import { randomUUID } from 'node:crypto';
import { readFileSync } from 'node:fs';
import { serviceHosts } from '../../packages/platform/endpoints';
import { shop } from '../../packages/platform/shop';
import { phoneBundle } from '../../scripts/hermes.mjs';
import { patience } from '../../scripts/tools.mjs';
import { startEngine } from './engine';
import type { Memory, Outside, WebAnswer, WebRequest } from './native/outside';
import { readSpecifications } from './specifications';

export interface PhoneOptions extends Pick<Outside, 'onReady' | 'onDrawn'> {
  platform: Outside['platform'];
  /** Whether the build came with a Firebase project's files. */
  hasFirebase: boolean;
  backendUrl: string;
  /** Another build than the app's last one. */
  bundleFile?: string;
  /** Of a phone that has been used before. */
  memory?: Memory;
}

export const newMemory = (): Memory => ({ stored: new Map(), secrets: new Map(), isLocked: false });

/** Requests to the shop's services end at the backend on this machine. */
function localAddress(url: string, backendUrl: string): string {
  for (const [service, address] of Object.entries(serviceHosts)) {
    const known = address(shop.projectId).replace(/\/+$/, '');
    if (url.startsWith(known)) return url.replace(known, `${backendUrl}/${service}`);
  }
  return url;
}

async function request({ url, ...options }: WebRequest, backendUrl: string): Promise<WebAnswer> {
  const answer = await fetch(localAddress(url, backendUrl), options);
  return { url, status: answer.status, headers: [...answer.headers], text: await answer.text() };
}

/** They stop when the phone is switched off, whatever the app still waits for. */
function createTimers() {
  const timers = new Map<number, NodeJS.Timeout>();
  let isOn = true;
  return {
    setTimer(task: () => void, delay: number, repeats = false): number {
      const id = timers.size + 1;
      if (isOn) timers.set(id, repeats ? setInterval(task, delay) : setTimeout(task, delay));
      return id;
    },
    clearTimer: (id: number) => clearTimeout(timers.get(id)),
    stop() {
      isOn = false;
      for (const timer of timers.values()) clearTimeout(timer);
    },
  };
}

const pause = (milliseconds: number) => new Promise((resolve) => setTimeout(resolve, milliseconds));

interface Dispatcher {
  handleAction(action: object): Promise<unknown>;
}

/** Starts the app's build for a phone as that phone would, and gives the phone into somebody's hands. */
export function startPhone({
  platform,
  backendUrl,
  bundleFile = phoneBundle(platform),
  memory = newMemory(),
  onDrawn,
  ...options
}: PhoneOptions) {
  const bundle = readFileSync(bundleFile, 'utf8');
  const failures: string[] = [];
  const errors: string[] = [];
  let lastDrawn = 0;
  let pending = 0;
  const { stop, ...timers } = createTimers();
  const findFault = readSpecifications(platform);
  const phone = startEngine(bundle, {
    ...options,
    platform,
    memory,
    firebaseCalls: [...new Set(Array.from(bundle.matchAll(/\.native\.(\w+)\(/g), ([, name = '']) => name))],
    now: () => performance.now(),
    randomUuid: () => randomUUID(),
    log(level, message) {
      if (process.env.PHONE_LOG) console.log(level, message);
      if (level === 'error') errors.push(message);
    },
    fail: (error) => void failures.push((error as Partial<Error>)?.stack ?? String(error)),
    ...timers,
    checkCall(call, given) {
      const fault = findFault(call, given);
      if (fault) failures.push(`${call} was refused: ${fault}`);
    },
    onDrawn(root) {
      lastDrawn = Date.now();
      onDrawn?.(root);
    },
    request(wanted, tell) {
      pending += 1;
      const end = (answer?: WebAnswer) => {
        pending -= 1;
        tell(answer);
      };
      void request(wanted, backendUrl).then(end, () => end());
    },
  });
  phone.start();

  /** What a module of the app exports. Some of its code tells which one is meant. */
  function load(code: string): unknown {
    const [, number] = /^\},(\d+),\[/m.exec(bundle.slice(bundle.indexOf(code))) ?? [];
    return phone.load(Number(number));
  }
  const handleAction = (action: object) =>
    (load('exports.handleAction = handleAction') as Dispatcher).handleAction(action);

  async function see(words: string): Promise<void> {
    const end = Date.now() + patience;
    while (!phone.whereIs(words)) {
      if (failures.length > 0) throw new Error(`The app failed:\n${failures.join('\n')}`);
      if (Date.now() > end)
        throw new Error(`"${words}" is not on the screen, which says ${phone.texts().join(' · ')}`);
      await pause(50);
    }
  }

  /** What has only just come may still be moving. */
  async function findResting(words: string): Promise<void> {
    await see(words);
    for (let before = ''; before !== phone.whereIs(words); await pause(300)) {
      before = phone.whereIs(words) ?? '';
    }
  }

  return {
    /** What would have ended the app. */
    failures,
    /** What the app has survived, but told its developers of. */
    errors,
    see,
    /** Waits until the app has nothing to ask and to draw any more. Some pages never rest. */
    async rest(): Promise<void> {
      const end = Date.now() + 1000;
      do await pause(20);
      while (Date.now() < end && (pending > 0 || Date.now() - lastDrawn < 50));
    },
    load,
    /** Leads to a page as the app's own buttons do. */
    openPage: (pageId: string, pageData?: object) =>
      handleAction({ action: 'OPEN_INAPP_PAGE', pageId, pageData }),
    goBack: () => handleAction({ action: 'GO_BACK' }),
    isInSight: phone.isInSight,
    endWebPages: phone.endWebPages,
    scrollDown: phone.scrollDown,
    isShown: (words: string): boolean => phone.whereIs(words) !== undefined,
    async tap(words: string): Promise<void> {
      await findResting(words);
      phone.tap(words);
    },
    async press(words: string): Promise<void> {
      await findResting(words);
      phone.press(words);
    },
    drag: phone.drag,
    turnBanners: phone.turnBanners,
    lift: phone.lift,
    async type(label: string, text: string): Promise<void> {
      await see(label);
      phone.type(label, text);
    },
    /** Opens a page of the shop's web site, as a link in a message does. */
    follow: (path: string) => phone.follow(`https://${shop.webDomain}${path}`),
    /** Leaves the app by Android's back button, and comes back by such a link. */
    startAnew: (path: string) => phone.startAnew(`https://${shop.webDomain}${path}`),
    /** Unlocks the phone and opens the app, which a message has started. */
    unlock: phone.unlock,
    switchOff: stop,
  };
}

export type Phone = ReturnType<typeof startPhone>;
