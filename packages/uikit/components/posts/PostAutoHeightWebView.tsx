import { logError } from '@plovista/core/log/developerLog';
import { AutoHeightWebView, type AutoHeightWebViewProps } from '@plovista/ui/webview/AutoHeightWebView';
import { useWindowDimensions } from 'react-native';

/** The text of an article, as high as it is. */
export function PostAutoHeightWebView({ defaultHeight, ...props }: AutoHeightWebViewProps) {
  const { height } = useWindowDimensions();
  return (
    <AutoHeightWebView
      defaultHeight={defaultHeight || height}
      scalesPageToFit={false}
      automaticallyAdjustContentInsets
      onError={({ nativeEvent }) => logError('An article could not be loaded', nativeEvent)}
      {...props}
    />
  );
}
