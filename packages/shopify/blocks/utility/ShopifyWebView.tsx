import type { BlockViewProps } from '@plovista/app/types';
import { WebView, type WebViewProps } from '@plovista/platform/webView';
import { StyleSheet, View } from 'react-native';

/** A plain web page, which can ask the app for nothing. */
export const ShopifyWebView = ({ attributes }: BlockViewProps<{ source?: object }>) => (
  <View style={styles.screen}>
    <WebView source={attributes.source as WebViewProps['source']} />
  </View>
);

const styles = StyleSheet.create({ screen: { flex: 1 } });
