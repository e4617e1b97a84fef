/*
 * Shows the members' price on a tinted band, followed by the logo from the Shopify plugin's
 * settings and the word "members". Without a price, or with an empty one, it draws nothing.
 */
import { PlovistaImage } from '@plovista/app/images/PlovistaImage';
import { usePluginStore } from '@plovista/core/plugins/store';
import { ThemeText } from '@plovista/ui/text/ThemeText';
import { StyleSheet, View } from 'react-native';

/** What a product costs for members of the shop's programme, whose logo is among the shop's settings. */
export function MembersPrice({ price }: { price?: string }) {
  // Read before the early return because hooks must run in the same order on every draw. The
  // setting may hold anything, so it is used as an image only when it is a non-empty string.
  const logo = usePluginStore((state) => state.plugins.shopify?.settings?.members_logo_url);
  if (!price) return null;
  return (
    <View style={styles.band}>
      <ThemeText size="sm" fontFamily="medium">
        {price}
      </ThemeText>
      {typeof logo === 'string' && logo ? (
        <PlovistaImage source={{ uri: logo }} resizeMode="contain" style={styles.logo} />
      ) : null}
      <ThemeText size="sm">members</ThemeText>
    </View>
  );
}

const styles = StyleSheet.create({
  band: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    columnGap: 6,
    paddingHorizontal: 6,
    paddingVertical: 3,
    backgroundColor: '#B6DBC9',
  },
  logo: { width: 60, height: 20 },
});
