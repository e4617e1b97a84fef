import type { WebViewProps } from '@plovista/platform/webView';
import { useWindowDimensions } from 'react-native';
import { AutoHeightWebView } from './AutoHeightWebView';
import type { WebViewPage } from './webViewAttributes';

/** A web page that is part of another one. */
export function AutoHeightWebViewBlock({ attributes }: { attributes: { source?: WebViewPage } }) {
  const { width } = useWindowDimensions();
  const { source } = attributes;
  if (!source?.uri && !source?.html) return null;
  return (
    <AutoHeightWebView
      source={source as WebViewProps['source']}
      scalesPageToFit
      width={width - 15}
      style={{ marginTop: 35 }}
    />
  );
}
