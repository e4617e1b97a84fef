const staysForOthers = 'return !url.matches("(?is)(https?|about|blob|data|file|javascript):.*");';

/**
 * On Android, `react-native-webview` gives camera and microphone to any page, once the phone has given them to the app.
 * An iPhone's view has `mediaCapturePermissionGrantType` to refuse them; with these changes Android's obeys it, too.
 * A page that may know where the shopper is also gets that from a phone that tells the app the approximate place alone.
 *
 * Views that are years out of date don't say which frame has sent a message, and the library takes it for the page itself.
 * A frame of somebody else's could then ask for what the shop's own pages may, so there the sender has an address that
 * nobody trusts.
 *
 * The app has 250 ms to say whether a page may go to an address. When it is too busy for that, the view goes there, and loses
 * the page to a failure where the address is a link into another app, such as one that pays. So it stays then.
 */
module.exports = {
  library: 'react-native-webview',
  changes: {
    'android/src/main/java/com/reactnativecommunity/webview/RNCWebViewClient.java': [
      [
        `removeLock(lockIdentifier);
                            return false;`,
        `removeLock(lockIdentifier);
                            ${staysForOthers}`,
      ],
      [
        `removeLock(lockIdentifier);
                return false;`,
        `removeLock(lockIdentifier);
                ${staysForOthers}`,
      ],
    ],
    'android/src/newarch/com/reactnativecommunity/webview/RNCWebViewManager.java': [
      [
        'setMediaCapturePermissionGrantType(RNCWebViewWrapper view, @Nullable String value) {}',
        `setMediaCapturePermissionGrantType(RNCWebViewWrapper view, @Nullable String value) {
        view.getWebView().mayCapture = value != null && !value.equals("deny");
    }`,
      ],
    ],
    'android/src/main/java/com/reactnativecommunity/webview/RNCWebView.java': [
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
    'android/src/main/java/com/reactnativecommunity/webview/RNCWebChromeClient.java': [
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
  },
};
