/*
 * Turns raw customisation entries into rows of text and picture. readCustomisations does the
 * checking and sorting out, so anything but an array draws nothing. Rows are keyed by their place,
 * as two may name the same part.
 */
import { UrlImage } from '@plovista/ui/layout/UrlImage';
import { StyleSheet, View } from 'react-native';
import { HvnStyleTokens } from '../tokens/HvnStyleTokens';
import { HvnText } from '../ui/HvnText';
import { readCustomisations } from './customisations';

const { color, spacing } = HvnStyleTokens;

/** What was chosen for a garment, part by part, each with its picture. */
export const CustomisationList = ({ entries }: { entries: unknown }) =>
  readCustomisations(entries).map(({ part, choice, picture }, index) => (
    <View key={index} style={[styles.row, index > 0 && styles.divided]}>
      <View style={styles.texts}>
        <HvnText color="lightText" size="small" numberOfLines={2}>
          {part}
        </HvnText>
        <HvnText face="medium" numberOfLines={2} style={styles.choice}>
          {choice}
        </HvnText>
      </View>
      <UrlImage uri={picture} resizeMode="cover" style={styles.picture} />
    </View>
  ));

/**
 * The dividing line sits on top of each row but the first, so three rows have two lines and none
 * at the outer edges.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md, paddingVertical: spacing.base },
  divided: { borderTopWidth: 1, borderTopColor: color.brightGray },
  texts: { flex: 1, gap: spacing.nano },
  choice: { textTransform: 'capitalize' },
  picture: { width: 45, height: 45, borderRadius: spacing.nano },
});
