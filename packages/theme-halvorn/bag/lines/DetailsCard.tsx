import { UrlImage } from '@plovista/ui/layout/UrlImage';
import type { ReactNode } from 'react';
import { ScrollView, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { HvnText } from '../../ui/HvnText';
import { TitleBar } from '../../ui/TitleBar';

const { color, spacing } = HvnStyleTokens;

export interface DetailsCardProps {
  /** What the card is about. */
  heading: string;
  /** The name of the product. */
  title: string;
  featureImg?: string;
  container?: StyleProp<ViewStyle>;
  onClose: () => void;
  children?: ReactNode;
  /** Stays in sight below what scrolls. */
  footer?: ReactNode;
}

/** What there is to know of a product that somebody has chosen. It stands in a sheet. */
export function DetailsCard(props: DetailsCardProps) {
  const { heading, title, featureImg, container, onClose, children, footer } = props;
  return (
    <View style={[styles.card, container]}>
      <TitleBar title={heading} onClose={onClose} isRuled />
      <ScrollView style={styles.content} contentContainerStyle={styles.inner}>
        <View style={styles.product}>
          {featureImg ? <UrlImage uri={featureImg} resizeMode="cover" style={styles.picture} /> : null}
          <HvnText size="md" numberOfLines={2} style={styles.title}>
            {title}
          </HvnText>
        </View>
        {children}
      </ScrollView>
      {footer && <View style={styles.footer}>{footer}</View>}
    </View>
  );
}

/** A field of such a card. */
export const CardFields = ({ title, value }: { title: string; value?: string | null }) => (
  <View style={styles.field}>
    <HvnText size="small" color="lightText">
      {title}
    </HvnText>
    <HvnText size="md">{value}</HvnText>
  </View>
);

const styles = StyleSheet.create({
  card: { flexShrink: 1, backgroundColor: color.white },
  content: { flexGrow: 0, flexShrink: 1 },
  inner: { padding: spacing.md },
  product: { flexDirection: 'row', alignItems: 'center', gap: spacing.md, marginBottom: spacing.small },
  picture: { width: 70, height: 90, borderRadius: spacing.small, backgroundColor: color.bgExLight },
  title: { flex: 1 },
  field: { gap: spacing.nano, paddingVertical: spacing.small },
  footer: { padding: spacing.md, borderTopWidth: 1, borderTopColor: color.brightGray },
});
