import { showAlert } from '@plovista/platform/alert';
import {
  CustomiserWebView,
  type CustomiserWebViewProps,
} from '@plovista/theme-halvorn/customiser/CustomiserWebView';

type PluginCustomiserWebViewProps = Pick<CustomiserWebViewProps, 'uri' | 'onMessage'>;

/** The customiser page, which says so when it can't be loaded. */
export const PluginCustomiserWebView = (props: PluginCustomiserWebViewProps) => (
  <CustomiserWebView {...props} onFail={(description) => showAlert(`Webview error: ${description}`)} />
);
