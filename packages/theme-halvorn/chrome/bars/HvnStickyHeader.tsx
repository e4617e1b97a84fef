import { useTopBar } from '@plovista/app/header/useTopBar';
import { useTranslate } from '@plovista/app/theme/translations';
import type { BlockViewProps, OnAction } from '@plovista/app/types';
import type { ActionRecord } from '@plovista/core/types';
import { StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { collectionTemplate } from '../../collection/collectionTemplate';
import { BagSvg, ShareSvg } from '../../icons';
import { HeaderBackIcon } from '../../icons/HeaderBackIcon';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { IconButton } from '../../ui/IconButton';
import { RegularText } from '../../ui/RegularText';
import { BarText } from '../toolbar/BarText';
import { withCount } from '../toolbar/withCount';
import { useShare } from './useShare';

const { color, spacing } = HvnStyleTokens;

interface StickyHeaderAttributes {
  /** Stands over a product. */
  isPDP?: boolean;
  /** Stands over what is saved. */
  isWishList?: boolean;
  /** The product is the membership. */
  isMembership?: boolean;
  wishListCount?: number | string;
  cartCount?: number | string;
}

/** A sale begins with a band of its own, at the top of the screen. */
const isSale = (blockItem: unknown): boolean => collectionTemplate(blockItem) === 'sale';

/** The theme's top bar, which leads back, to the stores and to what is saved. */
export function HvnStickyHeader({ attributes, onAction }: BlockViewProps<StickyHeaderAttributes>) {
  const { isPDP, isWishList, isMembership, wishListCount, cartCount, blockItem } = attributes;
  const translate = useTranslate();
  const { isVisible: hasTopBar } = useTopBar();
  const run = (action: ActionRecord) => void onAction?.(action);
  const wishlist = translate('WISHLIST');
  const ways = (
    <>
      <BarText onPress={() => run({ action: 'OPEN_INAPP_PAGE', pageId: 'OurStore' })}>STORES</BarText>
      <BarText onPress={() => run({ action: 'OPEN_WISHLIST' })}>{withCount(wishlist, wishListCount)}</BarText>
    </>
  );
  return (
    <SafeAreaView edges={isSale(blockItem) || hasTopBar ? [] : ['top']} style={styles.header}>
      <View style={styles.bar}>
        <IconButton style={styles.icon} label="Back" onPress={() => run({ action: 'GO_BACK' })}>
          <HeaderBackIcon />
        </IconButton>
        {isPDP ? (
          <BarText onPress={() => run({ action: 'OPEN_INAPP_PAGE', pageId: 'tab-menu' })}>SHOP</BarText>
        ) : null}
        {isWishList && !isPDP ? (
          <RegularText size="mini" accessibilityRole="header">
            {withCount(`${wishlist} `, wishListCount)}
          </RegularText>
        ) : (
          <View style={styles.end}>
            {ways}
            {isPDP ? (
              <ProductWays isMembership={isMembership === true} cartCount={cartCount} onAction={onAction} />
            ) : null}
          </View>
        )}
      </View>
    </SafeAreaView>
  );
}

interface ProductWaysProps {
  isMembership: boolean;
  cartCount?: number | string;
  onAction?: OnAction;
}

function ProductWays({ isMembership, cartCount, onAction }: ProductWaysProps) {
  const share = useShare(isMembership);
  return (
    <>
      <IconButton style={styles.icon} label="Share" onPress={() => void share()}>
        <ShareSvg />
      </IconButton>
      <IconButton style={styles.icon} label="Cart" onPress={() => void onAction?.({ action: 'OPEN_CART' })}>
        <BagSvg />
        {Number(cartCount) > 0 ? <View testID="cart-dot" style={styles.dot} /> : null}
      </IconButton>
    </>
  );
}

const styles = StyleSheet.create({
  header: { backgroundColor: color.white },
  bar: {
    minHeight: 48,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignContent: 'center',
    alignItems: 'center',
    gap: spacing.nano,
    paddingStart: spacing.nano,
    paddingEnd: spacing.small,
    borderBottomWidth: 1,
    borderColor: color.brightGray,
  },
  end: {
    flexGrow: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: spacing.nano,
  },
  // Large type takes room from the icons, before words go to a line of their own.
  icon: { width: 30, maxWidth: 44, flexGrow: 1 },
  dot: {
    position: 'absolute',
    top: 12,
    end: 11,
    width: 4,
    height: 4,
    borderRadius: 2,
    backgroundColor: color.darkOrange,
  },
});
