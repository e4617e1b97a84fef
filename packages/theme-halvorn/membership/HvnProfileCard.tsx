/*
 * Draws the customer's name and contact details over a background picture, with a different
 * picture and lower half for members. `useMembership` decides about both, and about what follows
 * the card: a promotion for those invited, or `MembershipPromoRoom` while the membership is
 * unknown and its loading has not failed. The words wait until the picture has either loaded or
 * failed, so they do not stand on an empty ground.
 */
import { PlovistaImage } from '@plovista/app/images/PlovistaImage';
import type { BlockViewProps } from '@plovista/app/types';
import { Icon } from '@plovista/app/ui/Icon';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { mediaOf } from '../settings';
import { HvnStyleTokens } from '../tokens/HvnStyleTokens';
import { GuardedTouchable } from '../ui/GuardedTouchable';
import { HvnText } from '../ui/HvnText';
import { gold } from './look';
import { MembershipPromoCard, MembershipPromoRoom } from './MembershipPromoCard';
import { memberCard } from './memberCard';
import { membershipSettings } from './membershipSettings';
import { useCustomerCoupons } from './useCustomerCoupons';
import { useMembership } from './useMembership';

const { color, font, spacing } = HvnStyleTokens;

interface ProfileCardAttributes {
  displayName?: string;
  email?: string;
  phone?: string;
}

/** Who is logged in: for members with what their year has brought and when it ends, for others with an invitation. */
export function HvnProfileCard({ attributes, onAction }: BlockViewProps<ProfileCardAttributes>) {
  const { displayName, email, phone } = attributes;
  const membership = useMembership();
  const isMember = membership.isMembership;
  // Called for members and others alike, since a hook may not depend on a condition; `isMember` is
  // passed in instead.
  const coupons = useCustomerCoupons({ isMember });
  const background = mediaOf(
    isMember ? 'member_profile_background_image' : 'non_member_profile_background_image',
  ).url;
  // Keeps the url that has loaded or failed, not just the fact that one did. When the membership
  // changes the background, the old url no longer matches, and the words disappear until the new
  // picture has reported.
  const [picture, setPicture] = useState<{ url: string; isMissing?: boolean }>();
  // A failed picture counts as settled, too: the words then appear on the dark ground of `bare`.
  // Where there is no background, both sides are undefined and equal, but the card is not drawn
  // then.
  const hasSettled = picture?.url === background;

  // Shared by the background picture and the promotion. The settings are read at the press, not
  // while rendering, and the id goes out both as `productId` and within `params`. Without
  // `onAction` nothing happens.
  const openMembershipProduct = () => {
    const { productId: id } = membershipSettings();
    void onAction?.({ action: 'OPEN_PRODUCT', productId: id, params: { id } });
  };

  // The height follows from the width: 390 wide, the card is 312 high for members (390 / 1.25) and
  // about 207 for others (390 / 1.88). The picture has its url as key, so a changed url mounts a
  // new image in place of the old one.
  return (
    <View style={styles.block}>
      {background ? (
        <GuardedTouchable
          onPress={openMembershipProduct}
          childDisable={!isMember}
          style={{ aspectRatio: isMember ? 1.25 : 1.88 }}
        >
          <PlovistaImage
            key={background}
            source={{ uri: background }}
            resizeMode="contain"
            onLoad={() => setPicture({ url: background })}
            onError={() => setPicture({ url: background, isMissing: true })}
            style={StyleSheet.absoluteFill}
          />
          {hasSettled && (
            <View style={[styles.card, picture?.isMissing && styles.bare]}>
              <View>
                <HvnText face="semiBold" size="semiLg" color="white" numberOfLines={1}>
                  {displayName}
                </HvnText>
                {isMember && <Contact email={email} phone={phone} />}
              </View>
              {isMember ? (
                <Year {...memberCard(membership, coupons)} />
              ) : (
                <View>
                  <Contact email={email} phone={phone} />
                </View>
              )}
            </View>
          )}
        </GuardedTouchable>
      ) : null}
      {membership.isInvited && <MembershipPromoCard openMembershipProduct={openMembershipProduct} />}
      {membership.isUnknown && !membership.hasFailed && <MembershipPromoRoom />}
    </View>
  );
}

/**
 * Drops a missing or empty email or phone. It returns a bare list, which is why the caller wraps
 * it in a view at the foot of the card: as direct children of the card, the two lines would be
 * pushed apart by `space-between`.
 */
const Contact = ({ email, phone }: Pick<ProfileCardAttributes, 'email' | 'phone'>) =>
  [email, phone].filter(Boolean).map((line) => (
    <HvnText key={line} color="white" numberOfLines={1} style={styles.contact}>
      {line}
    </HvnText>
  ));

/**
 * Gets its texts ready-made from `memberCard`. The text for `till` is drawn even when it is empty,
 * because with a single child in the row `space-between` would move `used` to the start.
 */
const Year = ({ till, saved, used, prompt }: ReturnType<typeof memberCard>) => (
  <View style={styles.year}>
    <View style={styles.row}>
      <View style={styles.badge}>
        <HvnText size="mini" color={gold}>
          Member
        </HvnText>
      </View>
      <HvnText face="semiBold" size="xl" color={gold}>
        {saved}
        <HvnText color="white"> saved</HvnText>
      </HvnText>
    </View>
    <View style={styles.row}>
      <HvnText size="small" color="white">
        {till ? `Member till ${till}` : ''}
      </HvnText>
      <HvnText size="small" color="white">
        {used}
      </HvnText>
    </View>
    <View style={styles.divider} />
    <View style={styles.prompt}>
      <HvnText face="medium" color="white">
        {prompt}
      </HvnText>
      <Icon name="arrow-right" size={font.size.md} color={color.white} />
    </View>
  </View>
);

/**
 * `bare` comes after `card` in the style list, so its padding replaces the 8.2%, which is about 32
 * on a card 390 wide.
 */
const styles = StyleSheet.create({
  block: { borderTopWidth: 1, borderColor: color.brightGray },
  card: {
    ...StyleSheet.absoluteFill,
    justifyContent: 'space-between',
    // The picture's own margin grows with the screen.
    padding: '8.2%',
  },
  // White text needs a ground when the picture that should be it has not come.
  bare: {
    margin: spacing.md,
    padding: spacing.md,
    borderRadius: spacing.md,
    backgroundColor: color.primaryBlack,
  },
  contact: { marginTop: spacing.nano },
  year: { gap: spacing.small },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: spacing.small },
  badge: {
    paddingHorizontal: spacing.base,
    paddingVertical: spacing.nano,
    borderWidth: 1,
    borderColor: gold,
    borderRadius: spacing.md,
  },
  divider: { height: StyleSheet.hairlineWidth, backgroundColor: color.white },
  prompt: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: spacing.small },
});
