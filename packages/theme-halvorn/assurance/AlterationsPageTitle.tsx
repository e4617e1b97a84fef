import type { BlockViewProps } from '@plovista/app/types';
import { UrlImage } from '@plovista/ui/layout/UrlImage';
import { StyleSheet, View } from 'react-native';
import { HvnStyleTokens } from '../tokens/HvnStyleTokens';

const {
  dimensions: { fullWidth },
  spacing,
} = HvnStyleTokens;

/** The lettering above the policy on alterations, exchanges and refunds. */
export function AlterationsPageTitle({
  attributes: { image },
}: BlockViewProps<{ image?: { url?: string } }>) {
  return (
    <View style={image?.url ? styles.frame : undefined}>
      {image?.url ? <UrlImage uri={image.url} resizeMode="contain" style={styles.picture} /> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { paddingTop: 100, paddingBottom: 40, paddingHorizontal: spacing.md },
  picture: { width: fullWidth / 1.1, height: fullWidth / 2.28 },
});
