/*
 * Draws the closed search on a page: a button that looks like a field, buttons to clear it and to
 * use the phone's position, a line on how the search ended, and the modal around the panel. It
 * keeps no state of its own. Status, text and the open flag come from the control, and presses go
 * back to its methods, so the page that makes the control decides what a search does.
 */
import { useTranslate } from '@plovista/app/theme/translations';
import { Icon } from '@plovista/app/ui/Icon';
import { Touchable } from '@plovista/platform/touchable';
import { AppModal } from '@plovista/ui/modal/AppModal';
import type { ReactNode } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { HvnText } from '../../ui/HvnText';
import { TryAgain } from '../TryAgain';
import type { SearchControl as Control } from './useSearchControl';

const { color, spacing } = HvnStyleTokens;

interface SearchControlProps {
  /**
   * The panel among the children has to be fed from this same control, or field and panel would
   * tell of different searches.
   */
  control: Control;
  /**
   * Goes in untranslated. It stands in the field while there is no text, begins the spoken label,
   * and names the modal.
   */
  label: string;
  /** What is said when no store is near; a page that says so itself leaves it out. */
  emptyNotice?: string;
  isWhiteBackground?: boolean;
  onFocus?: () => void;
  /** Keeps the panel open when another screen comes to lie over the page. */
  outlivesPage?: boolean;
  /** The panel in which one searches. */
  children: ReactNode;
}

/** Looks like a field, and opens the panel with the real one. Beside it, the phone's own position can be searched. */
export function SearchControl({
  control,
  label,
  emptyNotice,
  isWhiteBackground = false,
  onFocus,
  outlivesPage,
  children,
}: SearchControlProps) {
  const translate = useTranslate();
  // Ink colours the icons and the searched text; faint is for the label while it stands in for a
  // text.
  const ink = isWhiteBackground ? color.primaryBlack : color.white;
  const faint = isWhiteBackground ? color.lightText : color.grey;
  // Turns the search icon into a spinner and disables the position button. The field can still be
  // pressed, so another text can be searched before the first search ends.
  const isRunning = control.status === 'running';
  // A search by position shows "Near you" whatever text the control holds. With the text "Pune"
  // and the label "Search by pincode", the spoken label is "Search by pincode: Pune", before
  // translation.
  const text = control.isFromCurrentLocation ? translate('Near you') : control.text;
  // The page hears of the press before the panel opens.
  const press = () => {
    onFocus?.();
    control.open();
  };
  return (
    <View style={styles.control}>
      <View style={[styles.field, { borderColor: isWhiteBackground ? color.border1 : color.textLight }]}>
        <Touchable
          onPress={press}
          accessibilityLabel={text ? `${translate(label)}: ${text}` : translate(label)}
          style={styles.opener}
        >
          {isRunning ? (
            <ActivityIndicator size={18} color={ink} accessibilityLabel={translate('Searching')} />
          ) : (
            <Icon name="search" size={18} color={ink} />
          )}
          <HvnText color={text ? ink : faint} numberOfLines={1} style={styles.text}>
            {text || translate(label)}
          </HvnText>
        </Touchable>
        {control.hasSomethingToClear && (
          <Touchable onPress={control.clear} accessibilityLabel={translate('Clear')} style={styles.clear}>
            <Icon name="x" size={18} color={ink} />
          </Touchable>
        )}
      </View>
      <Touchable onPress={() => void control.searchHere()} disabled={isRunning} style={styles.here}>
        <Icon name="crosshair" size={16} color={ink} />
        <HvnText color={ink}>Use my current location</HvnText>
      </Touchable>
      <Outcome control={control} ink={ink} emptyNotice={emptyNotice} />
      <AppModal
        isVisible={control.isOpen}
        outlivesPage={outlivesPage}
        onClose={control.close}
        placement="full"
        label={label}
      >
        {children}
      </AppModal>
    </View>
  );
}

/** What to say of a search that has brought no stores. */
function Outcome({ control, ink, emptyNotice }: { control: Control; ink: string; emptyNotice?: string }) {
  // A failure comes first and offers to run the search again, so no notice is shown beside it.
  if (control.status === 'failed') return <TryAgain ink={ink} onPress={() => void control.retry()} />;
  // A missing position is told on each page, while an empty result is told only where emptyNotice
  // is given. Without one the value is undefined or false, and nothing is drawn.
  const notice =
    control.status === 'placeless'
      ? 'Your phone does not tell us where you are. Please search by pincode.'
      : control.hasFoundNothing && emptyNotice;
  return notice ? (
    <HvnText color={ink} accessibilityLiveRegion="polite">
      {notice}
    </HvnText>
  ) : null;
}

/**
 * The position button is only as wide as its content, so a press on the empty space beside it does
 * nothing.
 */
const styles = StyleSheet.create({
  control: { gap: spacing.nano },
  field: { flexDirection: 'row', borderWidth: 1, borderRadius: 4 },
  opener: {
    flex: 1,
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.small,
    paddingHorizontal: spacing.base,
  },
  text: { flex: 1 },
  clear: { width: 44, alignItems: 'center', justifyContent: 'center' },
  here: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: spacing.small,
  },
});
