import type { BlockViewProps } from '@plovista/app/types';
import { usePageState } from '@plovista/core/state/pageState';
import type { ActionRecord } from '@plovista/core/types';
import { useLocalCart } from '@plovista/shopify/hooks/cart/storedCarts';
import { UrlImage } from '@plovista/ui/layout/UrlImage';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { HvnStyleTokens } from '../tokens/HvnStyleTokens';
import { HvnButton } from '../ui/HvnButton';
import { HvnText } from '../ui/HvnText';
import { isMembershipInCart } from './join/joinMembership';
import { useMembership } from './useMembership';

const { color, spacing } = HvnStyleTokens;

interface OutfitAttributes {
  header_image?: { url?: string };
  outfit_image?: { url?: string };
  description?: string;
  button_text?: string;
  plovistaAction?: ActionRecord;
}

/** Invites to the programme in a page's own words and pictures. */
export function MembershipOutfit({ attributes, onAction }: BlockViewProps<OutfitAttributes>) {
  const { header_image, outfit_image, description, button_text = '', plovistaAction } = attributes;
  const { width } = useWindowDimensions();
  const { isInvited } = useMembership();
  const { cart } = useLocalCart();
  const variant = usePageState((state) => state.variant);
  if (!isInvited || isMembershipInCart(cart, variant?.node?.id)) return null;
  return (
    <View style={styles.block}>
      <View style={styles.card}>
        {header_image?.url ? (
          <UrlImage uri={header_image.url} resizeMode="contain" style={{ width: width / 2.95, height: 48 }} />
        ) : null}
        {outfit_image?.url ? (
          <UrlImage
            uri={outfit_image.url}
            resizeMode="contain"
            style={{ width: width / 1.44, height: 160, marginTop: -6 }}
          />
        ) : null}
        <HvnText color="textGray" style={styles.text}>
          {description}
        </HvnText>
        <HvnButton
          title={button_text}
          onPress={() => void (plovistaAction && onAction?.(plovistaAction))}
          mainContainer={styles.button}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  block: {
    paddingTop: 48,
    paddingBottom: spacing.md,
    paddingHorizontal: spacing.md,
    backgroundColor: color.white,
  },
  card: {
    alignItems: 'center',
    gap: spacing.md,
    paddingVertical: spacing.xl,
    paddingHorizontal: spacing.md,
    borderRadius: 4,
    backgroundColor: color.lightOrange,
  },
  text: { textAlign: 'center', lineHeight: 20 },
  button: { alignSelf: 'stretch' },
});
