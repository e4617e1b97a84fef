import { showAlert } from '@plovista/platform/alert';
import { LoadingWebView } from '@plovista/ui/webview/LoadingWebView';

/** A web page below a bar that tells how far it has loaded. What the page has to say shows in an alert. */
export const ProgressBarWebview = ({ uri }: { uri: string }) => (
  <LoadingWebView
    page={{ uri }}
    onError={({ nativeEvent }) => showAlert(`Webview error: ${nativeEvent.description}`)}
    onMessage={({ nativeEvent }) => showAlert(nativeEvent.data)}
  />
);
