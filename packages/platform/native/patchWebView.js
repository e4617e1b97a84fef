const { readFileSync, renameSync, writeFileSync } = require('node:fs');
const { dirname, join } = require('node:path');

/**
 * On Android, `react-native-webview` gives camera and microphone to any page, once the phone has given them to the app.
 * An iPhone's view has `mediaCapturePermissionGrantType` to refuse them; with these changes Android's obeys it, too.
 * A page that may know where the shopper is also gets that from a phone that tells the app the approximate place alone.
 *
 * Views that are years out of date don't say which frame has sent a message, and the library takes it for the page itself.
 * A frame of somebody else's could then ask for what the shop's own pages may, so there the sender has an address that
 * nobody trusts.
 */
const changes = {
  'newarch/com/reactnativecommunity/webview/RNCWebViewManager.java': [
    [
      'setMediaCapturePermissionGrantType(RNCWebViewWrapper view, @Nullable String value) {}',
      `setMediaCapturePermissionGrantType(RNCWebViewWrapper view, @Nullable String value) {
        view.getWebView().mayCapture = value != null && !value.equals("deny");
    }`,
    ],
  ],
  'main/java/com/reactnativecommunity/webview/RNCWebView.java': [
    [
      'protected boolean nestedScrollEnabled = false;',
      `protected boolean nestedScrollEnabled = false;
    protected boolean mayCapture = false;`,
    ],
    [
      'mWebView.post(() -> mWebView.onMessage(message, mWebView.getUrl()));',
      'mWebView.post(() -> mWebView.onMessage(message, "unknown:sender"));',
    ],
  ],
  'main/java/com/reactnativecommunity/webview/RNCWebChromeClient.java': [
    [
      'public void onPermissionRequest(final PermissionRequest request) {',
      `public void onPermissionRequest(final PermissionRequest request) {
        List<String> wanted = java.util.Arrays.asList(request.getResources());
        if (!this.mWebView.mayCapture && (wanted.contains(PermissionRequest.RESOURCE_AUDIO_CAPTURE)
                || wanted.contains(PermissionRequest.RESOURCE_VIDEO_CAPTURE))) {
            request.deny();
            return;
        }`,
    ],
    [
      `Manifest.permission.ACCESS_FINE_LOCATION)
                != PackageManager.PERMISSION_GRANTED) {`,
      `Manifest.permission.ACCESS_FINE_LOCATION)
                != PackageManager.PERMISSION_GRANTED
                && ContextCompat.checkSelfPermission(this.mWebView.getThemedReactContext(), Manifest.permission.ACCESS_COARSE_LOCATION)
                != PackageManager.PERMISSION_GRANTED) {`,
    ],
  ],
};

function change(file, source, [before, after]) {
  if (source.includes(after)) return source;
  const parts = source.split(before);
  if (parts.length !== 2) {
    throw new Error(
      `${file} is no longer what patchWebView.js changes: see there who gets camera and microphone, and who is told as a message's sender`,
    );
  }
  return parts.join(after);
}

/** Changes the installed library. Where that has been done, it does nothing. */
function patchWebView(projectRoot) {
  const library = dirname(require.resolve('react-native-webview/package.json', { paths: [projectRoot] }));
  for (const [name, replacements] of Object.entries(changes)) {
    const file = join(library, 'android/src', name);
    const source = readFileSync(file, 'utf8');
    const patched = replacements.reduce((text, replacement) => change(file, text, replacement), source);
    if (patched === source) continue;
    // Other projects may share the file with this one, so it gets another one in its place.
    writeFileSync(`${file}.new`, patched);
    renameSync(`${file}.new`, file);
  }
}

module.exports = patchWebView;
if (require.main === module) patchWebView(process.cwd());
