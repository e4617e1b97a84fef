/*
 * Builds a bottom sheet of help choices from the shop's settings. The caller holds whether it is
 * open; a choice runs its link or page action, and then the caller is asked to close the sheet.
 * Calling and chatting depend on a setting each, while the two page choices are there in any case.
 */
import type { OnAction } from '@plovista/app/types';
import { Icon } from '@plovista/app/ui/Icon';
import { openLink } from '@plovista/core/services/openLink';
import { CloseButton } from '@plovista/ui/buttons/CloseButton';
import { AppModal } from '@plovista/ui/modal/AppModal';
import { Pressable, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { settings } from '../settings';
import { HvnStyleTokens } from '../tokens/HvnStyleTokens';
import { GuardedTouchable } from '../ui/GuardedTouchable';
import { HvnText } from '../ui/HvnText';

const { color, spacing } = HvnStyleTokens;

interface HelpOption {
  /**
   * Also the row's key in Options, so no two choices may share an icon.
   */
  icon: string;
  title: string;
  /**
   * Runs on the press itself, before the sheet is closed.
   */
  choose: () => void;
}

/** The ways to a person. Who can't be called or written to is not offered. */
function helpOptions(onAction?: OnAction): HelpOption[] {
  const { about_us_contact_number: number, about_us_whatsapp_url: chat } = settings;
  // Gives back a handler, so nothing is sent until the press. Without onAction the press just
  // closes the sheet.
  const openPage = (pageId: string) => () => void onAction?.({ action: 'OPEN_INAPP_PAGE', pageId });
  const options: (HelpOption | false)[] = [
    Boolean(number) && {
      icon: 'phone',
      title: `Call Us ${number}`,
      choose: () => openLink(`tel:${number}`),
    },
    Boolean(chat) && {
      icon: 'message-circle',
      title: 'Chat With Us',
      choose: () => openLink(String(chat)),
    },
    { icon: 'map-pin', title: 'Visit Store', choose: openPage('OurStore') },
    { icon: 'home', title: 'Book Home Visit', choose: openPage('travelingStylistProductDetail') },
  ];
  // The conditions above are wrapped in Boolean because this drops nothing but false: a bare
  // undefined setting would pass and break the destructuring in Options.
  return options.filter((option) => option !== false);
}

interface HelpContactOptionsProps {
  isOpen: boolean;
  onCloseModal: () => void;
  onAction?: OnAction;
}

/** A sheet with all ways to ask a person for help. */
export const HelpContactOptions = ({ isOpen, onCloseModal, onAction }: HelpContactOptionsProps) => (
  <AppModal
    isVisible={isOpen}
    onClose={onCloseModal}
    placement="bottom"
    backgroundColor="transparent"
    dim={0.7}
    label="Need Assistance?"
  >
    <Options close={onCloseModal} onAction={onAction} />
  </AppModal>
);

/**
 * As a component of its own inside AppModal, it reads the insets that hold there. With a bottom
 * inset of 34, the panel gets a margin of -34 and 34 more padding, so its colour reaches the edge
 * while the last choice stays above it.
 */
function Options({ close, onAction }: { close: () => void; onAction?: OnAction }) {
  const { bottom } = useSafeAreaInsets();
  return (
    // A tap beside the options closes the sheet, wherever it falls.
    <Pressable onPress={close} accessible={false} tabIndex={-1}>
      <CloseButton onPress={close} size={18} color={color.primaryBlack} style={styles.close} hitSlop={6} />
      {/* The modal keeps clear of the phone's lower edge, which the panel should reach. */}
      <View style={[styles.panel, { marginBottom: -bottom, paddingBottom: bottom + spacing.small }]}>
        {helpOptions(onAction).map(({ icon, title, choose }, index) => (
          <GuardedTouchable
            key={icon}
            activeOpacity={0.8}
            onPress={() => {
              // The result is not awaited, so the sheet closes without waiting for the link to
              // open.
              choose();
              close();
            }}
            style={[styles.option, index > 0 && styles.divided]}
          >
            <View style={styles.tile}>
              <Icon name={icon} size={20} color={color.primaryBlack} />
            </View>
            <HvnText style={styles.title}>{title}</HvnText>
            <Icon name="chevron-right" size={16} color={color.primaryBlack} />
          </GuardedTouchable>
        ))}
      </View>
    </Pressable>
  );
}

/**
 * The close button's radius of 16 is half its side of 32, which makes it a circle.
 */
const styles = StyleSheet.create({
  close: {
    width: 32,
    height: 32,
    alignSelf: 'center',
    marginBottom: spacing.base,
    borderRadius: 16,
    backgroundColor: 'rgba(255, 255, 255, 0.7)',
  },
  panel: {
    paddingHorizontal: spacing.md,
    borderTopStartRadius: 12,
    borderTopEndRadius: 12,
    backgroundColor: color.white,
  },
  option: { flexDirection: 'row', alignItems: 'center', gap: spacing.md, paddingVertical: spacing.md },
  divided: { borderTopWidth: 1, borderColor: 'rgba(128, 128, 128, 0.2)' },
  tile: {
    width: 40,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 6,
    backgroundColor: color.lightOrange,
  },
  title: { flex: 1 },
});
