import { existsSync } from 'node:fs';
import { delimiter, join } from 'node:path';
import { patience, run } from './tools.mjs';

const names = ['google-chrome', 'google-chrome-stable', 'chromium', 'chromium-browser'];
const elsewhere = [
  '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome',
  'C:\\Program Files\\Google\\Chrome\\Application\\chrome.exe',
];

/** The installed Chrome or Chromium; `CHROME_PATH` names another one. */
function findBrowser() {
  const folders = (process.env.PATH ?? '').split(delimiter);
  const onPath = names.flatMap((name) => folders.map((folder) => join(folder, name)));
  return [process.env.CHROME_PATH, ...onPath, ...elsewhere].find((path) => path && existsSync(path));
}

/** How journeys start it, without what it does for people at home. */
export const browserOptions = () => ({
  executablePath: findBrowser(),
  timeout: patience,
  args: ['--disable-background-networking', '--disable-component-update', '--disable-sync', '--no-first-run'],
});

/** As root on a Debian system the browser is installed when it is missing. */
export async function needBrowser() {
  let tried = '';
  if (!findBrowser() && process.getuid?.() === 0 && existsSync('/usr/bin/apt-get')) {
    console.log('Installing Chromium …');
    // Without fresh lists of packages, those that are there may do.
    const { output } = await run('sh', ['-c', 'apt-get update -qq; apt-get install -y -qq chromium']);
    tried = `\n${output}`;
  }
  const browser = findBrowser();
  if (!browser) throw new Error(`The journeys need Chrome or Chromium: install one of them.${tried}`);
  return browser;
}
