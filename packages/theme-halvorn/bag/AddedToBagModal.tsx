import { useTranslate } from '@plovista/app/theme/translations';
import type { OnAction } from '@plovista/app/types';
import { UrlImage } from '@plovista/ui/layout/UrlImage';
import { AppModal } from '@plovista/ui/modal/AppModal';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import Svg, { Circle, Path } from 'react-native-svg';
import { readyToWearTag } from '../sizes/profiles/fitProfile';
import { HvnStyleTokens } from '../tokens/HvnStyleTokens';
import { GuardedTouchable } from '../ui/GuardedTouchable';
import { HvnButton } from '../ui/HvnButton';
import { HvnText } from '../ui/HvnText';
import { RoundClose } from '../ui/RoundClose';
import { type BagProduct, bagPrice } from './bagPrice';

const { color, spacing } = HvnStyleTokens;

export interface AddedToBagModalProps {
  showModal?: boolean;
  /** Called with true whenever the sheet closes itself. */
  hideModal: (isHidden: true) => void;
  /** With or without a `node` around it, as lists and pages have it. */
  product?: BagProduct;
  /** The caller's own texts for the garment. */
  attributes?: { title?: string; featureImage?: string; salePrice?: string };
  onAction?: OnAction;
  /** The bag held the garment before, and now it is changed. */
  updateModal?: boolean;
  isGiftCard?: boolean;
  /** The sheet was opened from the bag itself. */
  fromCart?: boolean;
}

/** Tells that a garment is in the bag, or changed there, and leads on to the bag. */
export function AddedToBagModal({ showModal = false, ...props }: AddedToBagModalProps) {
  const { hideModal } = props;
  return (
    <AppModal
      isVisible={showModal}
      onClose={() => hideModal(true)}
      closesOnBack={false}
      placement="bottom"
      backgroundColor="transparent"
      dim={0.9}
      label="Great !!"
    >
      {showModal && <Sheet {...props} />}
    </AppModal>
  );
}

function Sheet({
  hideModal,
  product,
  attributes = {},
  onAction,
  updateModal = false,
  isGiftCard = false,
  fromCart = false,
}: Omit<AddedToBagModalProps, 'showModal'>) {
  const { bottom } = useSafeAreaInsets();
  const translate = useTranslate();
  const close = () => hideModal(true);
  const viewBag = () => {
    close();
    void onAction?.({ action: 'OPEN_CART' });
  };
  const picture =
    product?.node?.images?.edges?.[0]?.node?.url ??
    product?.images?.nodes?.[0]?.url ??
    attributes.featureImage;
  const price = bagPrice(product, fromCart ? undefined : attributes.salePrice);
  const closeText = fromCart ? 'CLOSE' : 'CONTINUE SHOPPING';

  return (
    <>
      <RoundClose onPress={close} />
      {/* The modal keeps clear of the phone's lower edge, which the sheet should reach. */}
      <View style={[styles.sheet, { marginBottom: -bottom, paddingBottom: bottom + spacing.lg }]}>
        {/* Where there is little room, the ways on stay in sight. */}
        <ScrollView style={styles.news} contentContainerStyle={styles.centred} bounces={false}>
          <SuccessPicture />
          <HvnText face="semiBold" size="xl" numberOfLines={2} style={styles.title}>
            Great !!
          </HvnText>
          <HvnText color="lightText" style={styles.message}>
            {messageFor(product, updateModal, isGiftCard)}
          </HvnText>
          <View style={styles.product}>
            {picture ? <UrlImage uri={picture} resizeMode="cover" style={styles.picture} /> : null}
            <View style={styles.texts}>
              <HvnText face="medium" size="md" numberOfLines={3}>
                {attributes.title ?? product?.title ?? product?.node?.title}
              </HvnText>
              {price && <HvnText size="md">{price}</HvnText>}
            </View>
          </View>
        </ScrollView>
        {!fromCart && <HvnButton title="VIEW BAG" onPress={viewBag} mainContainer={styles.button} />}
        {!updateModal && (
          <GuardedTouchable onPress={close} aria-label={translate(closeText)} style={styles.link}>
            <HvnText face="medium" style={styles.linkText}>
              {closeText}
            </HvnText>
          </GuardedTouchable>
        )}
      </View>
    </>
  );
}

/** What has become of a garment, in words. */
export function messageFor(product: BagProduct | undefined, isUpdate: boolean, isGiftCard: boolean): string {
  if (!isUpdate) return 'Item successfully added to bag';
  if (isGiftCard) return 'Gift card updated successfully';
  const isReadyToWear = product?.node?.tags?.includes(readyToWearTag);
  return isReadyToWear ? 'Size updated successfully' : 'Customisations updated successfully';
}

const SuccessPicture = () => (
  <Svg width={90} height={90} viewBox="0 0 90 90" aria-hidden>
    <Circle cx={45} cy={45} r={44} fill="#E8F3E8" />
    <Circle cx={45} cy={45} r={33} fill={color.green} />
    <Path
      d="M31 46l10 10 19-21"
      stroke={color.white}
      strokeWidth={5}
      strokeLinecap="round"
      strokeLinejoin="round"
      fill="none"
    />
  </Svg>
);

const styles = StyleSheet.create({
  sheet: {
    flexShrink: 1,
    alignItems: 'center',
    paddingHorizontal: spacing.md,
    paddingTop: spacing.lg,
    borderTopStartRadius: 20,
    borderTopEndRadius: 20,
    backgroundColor: color.white,
  },
  news: { flexGrow: 0, flexShrink: 1, alignSelf: 'stretch' },
  centred: { alignItems: 'center' },
  title: { marginTop: spacing.base, textAlign: 'center' },
  message: { marginTop: spacing.nano, textAlign: 'center' },
  product: { flexDirection: 'row', alignSelf: 'stretch', gap: spacing.md, marginVertical: spacing.lg },
  picture: { width: 95, height: 120, backgroundColor: color.bgExLight },
  texts: { flex: 1, justifyContent: 'center', gap: spacing.small },
  button: { alignSelf: 'stretch' },
  link: { minHeight: 44, justifyContent: 'center', marginTop: spacing.small, paddingHorizontal: spacing.md },
  linkText: { textDecorationLine: 'underline' },
});
