import { openLink } from '@plovista/core/services/openLink';
import { HtmlView } from '@plovista/ui/base/html/HtmlView';
import { StyleSheet, View } from 'react-native';
import { HvnStyleTokens } from '../tokens/HvnStyleTokens';
import { HvnText, type HvnTextProps } from '../ui/HvnText';

const { color, font, spacing } = HvnStyleTokens;

interface CollectionTextsProps extends Pick<HvnTextProps, 'face' | 'size'> {
  title?: string;
  subTitle?: string;
  /** HTML. */
  description?: string;
}

/** What a collection is called and what the shop says of it, with `face` and `size` for its title. */
export const CollectionTexts = ({ title, subTitle, description, face, size }: CollectionTextsProps) => (
  <View style={styles.texts}>
    <View style={styles.line}>
      <HvnText role="heading" face={face} size={size} style={styles.title}>
        {title}
      </HvnText>
      {subTitle ? (
        <HvnText size="small" color="lightText">
          {subTitle}
        </HvnText>
      ) : null}
    </View>
    {description ? (
      <HtmlView
        html={`<div>${description}</div>`}
        faces={faces}
        tagStyles={tagStyles}
        onLinkPress={openLink}
      />
    ) : null}
  </View>
);

const faces = { regular: font.family.regular, bold: font.family.semiBold };
const tagStyles = { div: { color: color.lightText, fontSize: font.size.base, lineHeight: 22 } };

const styles = StyleSheet.create({
  texts: { gap: spacing.nano, padding: spacing.md },
  line: { flexDirection: 'row', alignItems: 'baseline', gap: spacing.small },
  title: { maxWidth: '85%' },
});
