/*
 * Shows a saved address as a card and lets the shopper pick, edit, delete or deliver to it. Which
 * address is picked lives in the page state under `__currentAddress`, not in the card, so a tap on
 * one card also takes the mark from the others that read the same state. The buttons send the
 * block's actions through `onAction`, or fall back on the callbacks given as props where the block
 * has no main action. Delivery is offered on the picked card alone, and only if the setting allows
 * it.
 */
import { useTranslate } from '@plovista/app/theme/translations';
import type { BlockViewProps } from '@plovista/app/types';
import { Icon } from '@plovista/app/ui/Icon';
import { usePageState } from '@plovista/core/state/pageState';
import { useSingleRun } from '@plovista/core/state/useSingleRun';
import type { ActionRecord } from '@plovista/core/types';
import { askToDelete } from '@plovista/shopify/hooks/address/askToDelete';
import { AppTouchable } from '@plovista/ui/touchable/AppTouchable';
import { StyleSheet, View } from 'react-native';
import { HvnStyleTokens } from '../tokens/HvnStyleTokens';
import { GuardedTouchable } from '../ui/GuardedTouchable';
import { HvnButton } from '../ui/HvnButton';
import { HvnText } from '../ui/HvnText';

const { color, font, spacing } = HvnStyleTokens;

type AddressField =
  'firstName' | 'lastName' | 'address1' | 'address2' | 'city' | 'province' | 'country' | 'zip';

interface AddressChooserAttributes extends Partial<Record<AddressField, string>> {
  id?: string;
  defaultAddressId?: string;
  /** Shows the button when it is 1. */
  hideDeliverToAddressButton?: number | string;
  plovistaAction?: ActionRecord;
  plovistaEditAction?: ActionRecord;
  plovistaDeleteAction?: ActionRecord;
}

interface AddressChooserProps extends Omit<BlockViewProps<AddressChooserAttributes>, 'onPress'> {
  /** What the buttons do where the page names no action. */
  onPress?: (isAnother: false) => void;
  onEditPress?: () => void;
}

/**
 * Drops empty strings as well as undefined, so joining what is left never gives a doubled or
 * dangling separator.
 */
const filled = (...parts: (string | undefined)[]) => parts.filter((part): part is string => Boolean(part));

function linesOf({ address1, address2, city, province, country, zip }: AddressChooserAttributes): string[] {
  // With the city "Pune", no province, the country "India" and the zip "411001", this gives
  // "Pune,India" and then the line "Pune,India-411001". Without a zip the hyphen goes too, and
  // where all four are missing the empty line is filtered out.
  const place = filled(city, province, country).join(',');
  return filled(address1, address2, filled(place, zip).join('-'));
}

/** To screen readers, where a tap changes nothing that shows. */
const mereText = { accessible: false, accessibilityRole: 'none', tabIndex: -1 } as const;

/** One saved address. A tap makes it the current one of the page. */
export function AddressChooser({
  attributes,
  coreDispatch,
  onAction,
  onPress,
  onEditPress,
}: AddressChooserProps) {
  const translate = useTranslate();
  const [isDelivering, runAlone] = useSingleRun();
  const { id, defaultAddressId, firstName, lastName, hideDeliverToAddressButton } = attributes;
  const { plovistaAction, plovistaEditAction, plovistaDeleteAction } = attributes;
  // The default counts only until some address is tapped. With the default "a", the card "b" is
  // not current at first; its tap stores "b", which then outranks the default for every card.
  const isCurrent = usePageState((state) => (state.__currentAddress || defaultAddressId) === id);
  // The setting may come as a number or as text, hence the comparison as strings; a missing one
  // becomes "undefined" and offers nothing. It also decides whether the address is announced as
  // something to press.
  const offersDelivery = String(hideDeliverToAddressButton) === '1';
  // Set only if there is both a main action and a handler. All three buttons test it, so the main
  // action decides between the block's actions and the callbacks, even for editing.
  const run = plovistaAction && onAction;

  const name = filled(firstName, lastName).join(' ');
  const lines = linesOf(attributes);

  // Once `run` is set, `onEditPress` is out of play: a block with a main action but no edit action
  // does nothing here.
  const edit = () => {
    if (!run) onEditPress?.();
    else if (plovistaEditAction) void run(plovistaEditAction);
  };
  // The action waits in a callback until the question is answered. The question names the first
  // line of the address, or the person if no line is filled.
  const remove = () => {
    if (run && plovistaDeleteAction) askToDelete(lines[0] ?? name, () => void run(plovistaDeleteAction));
  };
  // A set `run` implies that `plovistaAction` is set, so it needs no check of its own. Going
  // through `runAlone` ties the run to `isDelivering`, which the button shows as loading.
  const deliver = () => (run ? void runAlone(async () => run(plovistaAction)) : onPress?.(false));

  return (
    <View style={styles.card}>
      <View style={styles.row}>
        <AppTouchable
          onPress={() => coreDispatch({ type: 'SET_VALUE', name: '__currentAddress', value: id })}
          style={styles.address}
          {...(offersDelivery ? null : mereText)}
        >
          {name ? (
            <HvnText face="semiBold" size="md" style={styles.line}>
              {name}
            </HvnText>
          ) : null}
          {lines.map((line) => (
            <HvnText key={line} color="lightText" style={styles.line}>
              {line}
            </HvnText>
          ))}
        </AppTouchable>
        <GuardedTouchable
          onPress={edit}
          accessibilityLabel={`${translate('Edit')}, ${lines[0] ?? name}`}
          style={styles.button}
        >
          <Icon name="edit-2" size={font.size.md} color={color.primaryBlack} />
        </GuardedTouchable>
        <GuardedTouchable
          onPress={remove}
          accessibilityLabel={`${translate('Delete')}, ${lines[0] ?? name}`}
          style={[styles.button, styles.delete]}
        >
          <Icon name="trash-2" size={font.size.md} color={color.danger} />
        </GuardedTouchable>
      </View>
      {isCurrent && offersDelivery && (
        <HvnButton
          title="Deliver to this address"
          onPress={deliver}
          loading={isDelivering}
          mainContainer={styles.deliver}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    gap: spacing.base,
    marginHorizontal: spacing.md,
    marginTop: spacing.md,
    padding: spacing.md,
    borderWidth: 1,
    borderColor: color.borderGray,
    borderRadius: spacing.base,
    backgroundColor: color.white,
  },
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: spacing.small },
  address: { flex: 1, gap: spacing.nano },
  // Begins where the card does, whatever its script.
  line: { alignSelf: 'flex-start', lineHeight: 1.4 * font.size.base },
  button: {
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: color.borderGray,
    borderRadius: spacing.small,
  },
  delete: { borderColor: color.danger },
  deliver: { alignSelf: 'flex-start' },
});
