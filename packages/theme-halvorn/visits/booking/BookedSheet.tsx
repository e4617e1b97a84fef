/*
 * Confirms that the request for a visit lies in the bag, and leads on to the bag. It holds no
 * state of its own: the owner says through isVisible when it shows, and hears through onClose when
 * it is to go. The title bar and the button both end in onClose, but only the button sends an
 * action as well.
 */
import type { OnAction } from '@plovista/app/types';
import { UrlImage } from '@plovista/ui/layout/UrlImage';
import { AppModal } from '@plovista/ui/modal/AppModal';
import { ScrollView, StyleSheet, View } from 'react-native';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { HvnButton } from '../../ui/HvnButton';
import { HvnText } from '../../ui/HvnText';
import { TitleBar } from '../../ui/TitleBar';
import { pictureOf } from '../stylist/stylistSettings';

const { color, spacing } = HvnStyleTokens;

interface BookedSheetProps {
  isVisible: boolean;
  onClose: () => void;
  /**
   * Without it, the button merely closes the sheet.
   */
  onAction?: OnAction;
}

/** Tells that the visit is in the bag, and leads on to pay for it. */
export function BookedSheet({ isVisible, onClose, onAction }: BookedSheetProps) {
  // When there is none, the image is left out altogether, so no blank space of its shape stays
  // above the text.
  const picture = pictureOf('top');
  const openBag = () => {
    // The sheet is told to close before the bag is asked for, so that it doesn't stay on top of
    // what OPEN_CART brings up.
    onClose();
    void onAction?.({ action: 'OPEN_CART' });
  };
  return (
    <AppModal
      isVisible={isVisible}
      onClose={onClose}
      placement="bottom"
      cornerRadius={20}
      dim={0.9}
      label="Book Home Visit"
    >
      <TitleBar title="Book Home Visit" onClose={onClose} isRuled />
      <ScrollView style={styles.body} contentContainerStyle={styles.content}>
        {picture ? <UrlImage uri={picture} resizeMode="contain" style={styles.picture} /> : null}
        <HvnText size="md" style={styles.text}>
          Your appointment request for the travelling stylist has been added to cart. Proceed with payment to
          confirm.
        </HvnText>
        <View style={styles.note}>
          <HvnText size="small" color="lightText" style={styles.text}>
            Note: Your scheduling fee will be waived off from your final order amount.
          </HvnText>
        </View>
      </ScrollView>
      <HvnButton title="GO TO CART" onPress={openBag} mainContainer={styles.button} />
    </AppModal>
  );
}

/**
 * The body may shrink but not grow: a short text keeps the sheet low, and a long one scrolls
 * between the title and the button, which stay in view.
 */
const styles = StyleSheet.create({
  body: { flexGrow: 0, flexShrink: 1 },
  content: { gap: spacing.md, padding: spacing.md },
  picture: { width: '100%', aspectRatio: 2 },
  text: { lineHeight: 21 },
  note: { padding: spacing.base, borderRadius: spacing.small, backgroundColor: color.backgroundYellow },
  button: { margin: spacing.md, marginTop: 0 },
});
