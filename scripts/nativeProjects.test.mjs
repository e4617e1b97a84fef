// Writes the projects that the phones' builds are made from, and reads what only a phone or a store would notice.
import assert from 'node:assert/strict';
import {
  cpSync,
  existsSync,
  mkdirSync,
  mkdtempSync,
  readdirSync,
  readFileSync,
  rmSync,
  symlinkSync,
  writeFileSync,
} from 'node:fs';
import { createRequire } from 'node:module';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { after, test } from 'node:test';
import { root, run } from './tools.mjs';

const require = createRequire(import.meta.url);
const shop = require('../shop.json');
const paymentApps = require('../packages/platform/paymentApps.json');
const patchLibraries = require('../packages/platform/native/patchLibraries.js');

/** What is changed while the projects are written: it is copied. All else is this project's own. */
const patched = ['expo', '@react-native-async-storage', 'react-native', 'react-native-webview'];
const copied = ['package.json', 'node_modules', '.git', '.expo', 'android', 'ios'];

const folder = mkdtempSync(join(tmpdir(), 'halvorn-'));
after(() => rmSync(folder, { recursive: true, force: true }));

function link(from, to, except) {
  mkdirSync(to, { recursive: true });
  for (const name of readdirSync(from)) {
    if (!except.includes(name)) symlinkSync(join(from, name), join(to, name));
  }
}

const firebase = {
  'google-services.json': '{}',
  'GoogleService-Info.plist':
    '<plist version="1.0"><dict><key>REVERSED_CLIENT_ID</key><string>com.googleusercontent.apps.1</string></dict></plist>',
};
link(root, folder, [...copied, ...Object.keys(firebase)]);
link(join(root, 'node_modules'), join(folder, 'node_modules'), patched);
for (const name of ['package.json', ...patched.map((library) => `node_modules/${library}`)]) {
  cpSync(join(root, name), join(folder, name), { recursive: true });
}
for (const [name, content] of Object.entries(firebase)) writeFileSync(join(folder, name), content);

const writeProjects = (...options) =>
  run('expo', ['prebuild', '--no-install', ...options], { cwd: folder, env: { CI: '1' } });
const expectDone = ({ code, output }) => assert.equal(code, 0, output);
expectDone(await writeProjects());

const read = (...path) => readFileSync(join(folder, ...path), 'utf8');
const all = (text, pattern) => Array.from(text.matchAll(pattern), ([, ...found]) => found);
const each = (text, pattern) => all(text, pattern).flat();

const android = 'android/app/src/main';
const manifest = read(android, 'AndroidManifest.xml');
const ios = 'ios/HalvornCompany';
const info = read(ios, 'Info.plist');
const webDomains = [shop.webDomain, `www.${shop.webDomain}`];

test('writing the projects once more changes nothing in them', async () => {
  const texts = () =>
    Object.fromEntries(
      ['android', 'ios']
        .flatMap((project) => readdirSync(join(folder, project), { recursive: true, withFileTypes: true }))
        .filter((entry) => entry.isFile() && !/\.(png|webp|ttf|jar)$/.test(entry.name))
        .map((entry) => join(entry.parentPath, entry.name))
        .map((path) => [path, readFileSync(path, 'utf8')]),
    );
  const before = texts();
  expectDone(await writeProjects('--no-clean'));
  assert.deepEqual(texts(), before);
});

test('Android is asked for what the app uses', () => {
  const asked = each(manifest, /<uses-permission (?!.*"remove")android:name="[\w.]+\.(\w+)"/g);
  assert.deepEqual(asked.sort(), [
    'ACCESS_COARSE_LOCATION',
    'ACCESS_FINE_LOCATION',
    'AD_ID',
    'CAMERA',
    'INTERNET',
    'MODIFY_AUDIO_SETTINGS',
    'RECORD_AUDIO',
    'VIBRATE',
    'WRITE_EXTERNAL_STORAGE',
  ]);
  assert.match(manifest, /WRITE_EXTERNAL_STORAGE" android:maxSdkVersion="28"/);
  // Libraries ask for these again, unless they are taken out.
  for (const name of ['SYSTEM_ALERT_WINDOW', 'READ_EXTERNAL_STORAGE']) {
    assert.match(manifest, new RegExp(`${name}" tools:node="remove"`));
  }
});

test('an iPhone can say why the app wants something, in words of the shop', () => {
  const purposes = all(info, /<key>NS(\w+)UsageDescription<\/key>\s*<string>(.*)<\/string>/g);
  assert.deepEqual(purposes.map(([name]) => name).sort(), [
    'Camera',
    'LocationWhenInUse',
    'Microphone',
    'Motion',
    'PhotoLibrary',
    'PhotoLibraryAdd',
    'SpeechRecognition',
    'UserTracking',
  ]);
  for (const [, text] of purposes) assert.doesNotMatch(text, /PRODUCT_NAME/);
  assert.match(info, /<key>ITSAppUsesNonExemptEncryption<\/key>\s*<false\/>/);
});

test('both start with the shop’s picture, and Android has a shape for push messages', () => {
  assert.match(read(android, 'res/values/styles.xml'), /windowSplashScreenAnimatedIcon/);
  assert.match(
    read(android, 'java/com/halvorn/shop/MainActivity.kt'),
    /SplashScreenManager\.registerOnActivity/,
  );
  const [[picture]] = all(read(ios, 'SplashScreen.storyboard'), /<image name="(\w+)"/g);
  const pictures = [
    [ios, `Images.xcassets/${picture}.imageset/image@3x.png`],
    [ios, 'Images.xcassets/AppIcon.appiconset/App-Icon-1024x1024@1x.png'],
    [android, 'res/drawable-xxhdpi/splashscreen_logo.png'],
    [android, 'res/mipmap-xxhdpi/ic_launcher_foreground.webp'],
    [android, 'res/drawable/notification_icon.xml'],
  ];
  for (const path of pictures) assert.ok(existsSync(join(folder, ...path)), path.join('/'));
  assert.match(manifest, /default_notification_icon" android:resource="@drawable\/notification_icon"/);
});

test('links to the shop and logins of other services come back to the app', () => {
  assert.deepEqual(each(manifest, /android:scheme="https" android:host="(.+?)"/g), webDomains);
  assert.deepEqual(each(read(ios, 'HalvornCompany.entitlements'), /applinks:(.+?)</g), webDomains);
  assert.match(manifest, /<data android:scheme="halvorn-com"\/>/);
  const schemes = ['halvorn-com', `fb${shop.facebook.appId}`, 'com.googleusercontent.apps.1'];
  for (const scheme of schemes) assert.ok(info.includes(`<string>${scheme}</string>`), scheme);
});

test('both tell the checkout sheet of each payment app', () => {
  const schemes = Object.keys(paymentApps);
  const asked = each(
    manifest,
    /<intent>\s*<action android:name="android.intent.action.VIEW"\/>\s*<data android:scheme="(.+?)"\/>/g,
  );
  assert.deepEqual(asked, schemes);
  const [[list]] = all(info, /<key>LSApplicationQueriesSchemes<\/key>\s*<array>(.*?)<\/array>/gs);
  const known = each(list, /<string>(.+?)</g);
  // Facebook's library asks for its own.
  for (const scheme of [...schemes, 'fbapi']) assert.ok(known.includes(scheme), scheme);
  // An iPhone reads no more.
  assert.ok(known.length <= 50);
});

test('an iPhone’s app starts in scenes, with Firebase, and says why it reads how much room there is', () => {
  assert.match(info, /<string>EXExpoAppSceneDelegate<\/string>/);
  const start = read(ios, 'AppDelegate.swift');
  assert.match(start, /ExpoReactNativeFactoryProvider \{/);
  assert.match(start, /FirebaseApp\.configure\(\)/);
  assert.match(
    read(ios, 'PrivacyInfo.xcprivacy'),
    /CategoryDiskSpace<\/string>\s*<key>NSPrivacyAccessedAPITypeReasons<\/key>\s*<array>\s*<string>E174\.1</,
  );
});

test('no iPhone’s project is written that a login by Google would end', async () => {
  const file = join(folder, 'GoogleService-Info.plist');
  writeFileSync(file, '<plist version="1.0"><dict/></plist>');
  const { code, output } = await writeProjects('--no-clean', '--platform', 'ios');
  writeFileSync(file, firebase['GoogleService-Info.plist']);
  assert.notEqual(code, 0);
  assert.match(output, /GoogleService-Info\.plist has no REVERSED_CLIENT_ID/);
});

test('Android gives each link to the app once', () => {
  const activity = read(android, 'java/com/halvorn/shop/MainActivity.kt');
  assert.match(activity, /^import android\.content\.Intent$/m);
  assert.match(activity, /fun onNewIntent\(intent: Intent\) \{[^}]*setIntent\(intent\)/);
  assert.match(activity, /fun onCreate\([^}]*setIntent\(Intent\(this, javaClass\)\)[^}]*super\.onCreate/);
});

test('an iPhone’s build asks for Firebase’s file only where there is one', async () => {
  const addsReports = async () => {
    const link = ['expo-modules-autolinking', 'react-native-config', '--json', '--platform', 'ios'];
    const linked = await run('node', ['--eval', "require('expo/bin/autolinking')", ...link], { cwd: folder });
    return linked.output.includes('Crashlytics Configuration');
  };
  assert.equal(await addsReports(), true);
  rmSync(join(folder, 'GoogleService-Info.plist'));
  assert.equal(await addsReports(), false);
});

test('Android’s libraries are built with the changes that the app relies on', () => {
  const library = (...path) => read('node_modules', ...path);
  const view = 'react-native-webview/android/src/main/java/com/reactnativecommunity/webview';
  const chrome = join(view, 'RNCWebChromeClient.java');
  const patchedChrome = library(chrome);
  assert.match(
    patchedChrome,
    /onPermissionRequest\(.*\{[^}]*!this\.mWebView\.mayCapture[^}]*request\.deny\(\)/,
  );
  // No message is taken for one of the page because that is in front.
  assert.doesNotMatch(library(view, 'RNCWebView.java'), /onMessage\(message, mWebView\.getUrl\(\)\)/);
  // No page is lost to a link into another app.
  assert.doesNotMatch(library(view, 'RNCWebViewClient.java'), /removeLock\(lockIdentifier\);\s*return false/);

  const storage =
    '@react-native-async-storage/async-storage/android/src/main/java/com/reactnativecommunity/asyncstorage';
  const [[opening]] = all(
    library(storage, 'ReactDatabaseSupplier.java'),
    /boolean ensureDatabase\(\) \{(.*?)\n {2}\}/gs,
  );
  assert.doesNotMatch(opening, /deleteDatabase\(\)|throw last/);

  const http = library('expo/android/src/main/java/expo/modules/fetch/ExpoFetchModule.kt');
  assert.match(http, /\.newBuilder\(\)\s*\.pingInterval\(.*\s*\.addNetworkInterceptor/);
  assert.doesNotMatch(http, /listOf\(ResponseState\.BODY_COMPLETED\)/);

  assert.match(read('android/build.gradle'), /native\/patchLibraries\.js/);
  const file = join(folder, 'node_modules', chrome);
  writeFileSync(file, 'changed by an earlier version of the app');
  patchLibraries(folder);
  assert.equal(library(chrome), patchedChrome);
  rmSync(`${file}.original`);
  patchLibraries(folder);
  assert.equal(library(chrome), patchedChrome);
  rmSync(`${file}.original`);
  writeFileSync(file, 'another release');
  assert.throws(() => patchLibraries(folder), /RNCWebChromeClient\.java is no longer/);
});
