import { StyleSheet, View } from 'react-native';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { HvnText } from '../../ui/HvnText';
import { DetailsHtml } from './DetailsHtml';

interface ProductMetaFieldProps {
  label: string;
  value?: string | number;
  /** HTML, which stands below the label. */
  data?: string;
}

/** One thing that the catalogue says of a product; nothing when it does not say it. */
export function ProductMetaField({ label, value, data }: ProductMetaFieldProps) {
  if (value !== undefined && value !== '') {
    return (
      <HvnText color="lightText" style={styles.line}>
        {label ? <HvnText face="medium">{label}</HvnText> : null}
        {label ? ' :  ' : null}
        {String(value)}
      </HvnText>
    );
  }
  if (!data) return null;
  return (
    <View style={styles.field}>
      <HvnText face="medium">{label}</HvnText>
      <DetailsHtml html={data} />
    </View>
  );
}

const styles = StyleSheet.create({
  line: { lineHeight: HvnStyleTokens.getFontSize(21) },
  field: { gap: HvnStyleTokens.spacing.nano },
});
