import type { BlockViewProps } from '@plovista/app/types';
import { Icon } from '@plovista/app/ui/Icon';
import { logError } from '@plovista/core/log/developerLog';
import { usePageState } from '@plovista/core/state/pageState';
import { useSingleRun } from '@plovista/core/state/useSingleRun';
import { isTrueOrOne } from '@plovista/core/switches';
import type { ActionRecord } from '@plovista/core/types';
import { Button } from '@plovista/ui/base/button/Button';
import { PlovistaText } from '@plovista/ui/base/text/PlovistaText';
import { usePvThemeState } from '@plovista/ui/base/theme/PvThemeProvider';
import { AppTouchable } from '@plovista/ui/base/touchable/AppTouchable';
import { StyleSheet, View } from 'react-native';

interface Address {
  firstName?: string;
  lastName?: string;
  address1?: string;
  address2?: string;
  city?: string;
  province?: string;
  country?: string;
  zip?: string;
}

interface AddressChooserAttributes extends Address {
  id?: string;
  /** The address that is chosen until the shopper has chosen one. */
  defaultAddressId?: string;
  /** Despite its name, this one shows the button. */
  hideDeliverToAddressButton?: unknown;
  /** What takes the address; with `setDefault` among its params, for good. */
  plovistaAction?: ActionRecord;
  plovistaEditAction?: ActionRecord;
}

interface AddressChooserProps
  extends Pick<BlockViewProps<AddressChooserAttributes>, 'attributes' | 'coreDispatch' | 'onAction'> {
  onPress?: (setDefault: boolean) => void;
  onEditPress?: () => void;
}

const linesOf = ({ address1, address2, city, province, country, zip }: Address) =>
  [address1, address2, `${city ?? ''},${province ?? ''},${country ?? ''}-${zip ?? ''}`].filter(Boolean);

/** One of the addresses that an order can go to. All of a page's know which one is chosen. */
export function AddressChooser(props: AddressChooserProps) {
  const { attributes, coreDispatch } = props;
  const { id, defaultAddressId, firstName, lastName } = attributes;
  const { color } = usePvThemeState();
  const isChosen = usePageState((state) => (state.__currentAddress ?? defaultAddressId) === id);
  return (
    <View style={{ backgroundColor: isChosen ? `${color.primary}1A` : `${color.light}33` }}>
      <AppTouchable
        accessibilityRole="radio"
        aria-checked={isChosen}
        onPress={() => coreDispatch({ type: 'SET_VALUE', name: '__currentAddress', value: id })}
        style={styles.address}
      >
        {firstName || lastName ? (
          <PlovistaText category="h1Heading">{[firstName, lastName].filter(Boolean).join(' ')}</PlovistaText>
        ) : null}
        {linesOf(attributes).map((line, index) => (
          <PlovistaText key={index}>{line}</PlovistaText>
        ))}
        <View style={styles.mark}>
          <Icon name="disc" size={20} color={isChosen ? color.primary : color.grey} />
        </View>
      </AppTouchable>
      {isChosen && <Choices {...props} />}
    </View>
  );
}

/** What can be done with the chosen address. */
function Choices({ attributes, onAction, onPress, onEditPress }: AddressChooserProps) {
  const { plovistaAction, plovistaEditAction, hideDeliverToAddressButton } = attributes;
  const [isRunning, runAlone] = useSingleRun();
  const take = (setDefault: boolean) => async () => {
    if (!plovistaAction || !onAction) return onPress?.(setDefault);
    const params = { ...plovistaAction.params, ...(setDefault && { setDefault }) };
    await onAction({ ...plovistaAction, params }).catch((error) =>
      logError('An address could not be taken', error),
    );
  };
  const edit = () => {
    if (!plovistaAction || !onAction) onEditPress?.();
    else if (plovistaEditAction) void onAction(plovistaEditAction);
  };
  return (
    <View style={styles.choices}>
      <Button link small status="primary" onPress={edit}>
        Edit
      </Button>
      {isTrueOrOne(hideDeliverToAddressButton) && (
        <Button small loading={isRunning} onPress={() => void runAlone(take(false))}>
          Deliver to this address
        </Button>
      )}
      <Button small outline status="primary" loading={isRunning} onPress={() => void runAlone(take(true))}>
        Set as default
      </Button>
    </View>
  );
}

const styles = StyleSheet.create({
  address: { gap: 2, paddingVertical: 12, paddingStart: 12, paddingEnd: 50 },
  mark: { position: 'absolute', top: 18, end: 18 },
  choices: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 12,
    paddingBottom: 12,
  },
});
