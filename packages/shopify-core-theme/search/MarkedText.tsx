import { inlineText } from '@plovista/ui/base/html/inlineText';
import { parseHtml } from '@plovista/ui/base/html/parseHtml';
import { Text } from 'react-native';
import { StartText } from '../text/StartText';

const looks = {
  mark: { color: '#212121', fontSize: 16 },
  span: { color: '#A1A1AA', fontSize: 16 },
};

/** A suggestion in one line, with what the shopper has typed of it set apart. */
export const MarkedText = ({ html }: { html: string }) => (
  <StartText size="md" numberOfLines={1}>
    {inlineText(parseHtml(html, 0), looks).map(({ text, style }, index) => (
      <Text key={index} style={style}>
        {text}
      </Text>
    ))}
  </StartText>
);
