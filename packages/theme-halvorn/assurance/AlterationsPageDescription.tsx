import type { BlockViewProps } from '@plovista/app/types';
import { HtmlView } from '@plovista/ui/base/html/HtmlView';
import type { TagStyles } from '@plovista/ui/base/html/tagStyles';
import { StyleSheet, View } from 'react-native';
import { HvnStyleTokens } from '../tokens/HvnStyleTokens';
import { policyLink } from './policyLink';

const { color, font, spacing } = HvnStyleTokens;

const faces = { regular: font.family.regular, bold: font.family.semiBold };

const small = { fontFamily: font.family.regular, fontSize: font.size.base };
const line = { ...small, lineHeight: 21, letterSpacing: 0.5 };

const tagStyles: TagStyles = {
  section: { fontSize: font.size.md, lineHeight: 26, color: color.primaryBlack },
  span: { fontFamily: font.family.semiBold, fontSize: font.size.lg },
  a: { ...small, color: color.primary },
  // Each stands to the right of the sign above it.
  b: { ...line, left: 35, top: -12 },
  li: line,
};

/** The policy on alterations, exchanges and refunds. */
export function AlterationsPageDescription({
  attributes: { description },
  onAction,
}: BlockViewProps<{ description?: string }>) {
  return (
    <View style={styles.frame}>
      {description ? (
        <HtmlView
          html={`<section>${description}</section>`}
          faces={faces}
          tagStyles={tagStyles}
          onLinkPress={(link) => void onAction?.(policyLink(link))}
        />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({ frame: { paddingHorizontal: spacing.md } });
