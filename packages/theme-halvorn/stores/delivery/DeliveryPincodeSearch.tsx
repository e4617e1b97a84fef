/*
 * Shows the pincode field and connects it to the `check` it is given, which holds the text and
 * runs the search. Typed text goes to `type`, and both a submitted pincode and one found by
 * position go to `search`. The component's own state covers just the position lookup. The end of
 * the field shows a spinner, a clear button or the submit button, depending on how far the check
 * has come.
 */
import { useTranslate } from '@plovista/app/theme/translations';
import { Icon } from '@plovista/app/ui/Icon';
import { logError } from '@plovista/core/log/developerLog';
import { currentPosition } from '@plovista/platform/location';
import { Touchable } from '@plovista/platform/touchable';
import { type Ref, useState } from 'react';
import { ActivityIndicator, StyleSheet, type TextInput, View } from 'react-native';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { HvnText } from '../../ui/HvnText';
import { ClearButton, isPincode, PincodeField } from '../../ui/PincodeField';
import { getPostalCode } from '../places/mapService';
import type { PincodeCheck } from './usePincodeCheck';

const { color, spacing } = HvnStyleTokens;

interface DeliveryPincodeSearchProps {
  inputRef?: Ref<TextInput>;
  check: PincodeCheck;
}

/** Takes the pincode that is to be checked, or finds that of the phone's position. */
export function DeliveryPincodeSearch({ inputRef, check }: DeliveryPincodeSearchProps) {
  const { pincode, type, search, isAnswered, isRunning } = check;
  const translate = useTranslate();
  // Undefined while idle and after a success; 'running' blocks the button, and 'unknown' shows the
  // notice below the field.
  const [location, setLocation] = useState<'running' | 'unknown'>();

  const locate = async () => {
    // Taken before the waits and asked after them, so that a position found late does not start a
    // search that is no longer wanted.
    const isWanted = check.startTurn();
    setLocation('running');
    try {
      const found = await getPostalCode(await currentPosition());
      // A position without a postal code counts as unknown, just like a failure. This runs even
      // when the result is no longer wanted, so the spinner ends.
      setLocation(found ? undefined : 'unknown');
      if (found && isWanted()) search(found);
    } catch (error) {
      // Catches a failed position and a failed postal code alike; the button does not wait for
      // `locate`, so nobody else would handle the error.
      logError('Nobody knows where the phone is', error);
      setLocation('unknown');
    }
  };

  return (
    <View style={styles.search}>
      <PincodeField
        inputRef={inputRef}
        value={pincode}
        onChange={(text) => {
          // Typing removes the notice, and also the spinner of a lookup that is still running.
          setLocation(undefined);
          type(text);
        }}
        onSubmit={() => search(pincode)}
        start={
          <Touchable
            onPress={() => void locate()}
            disabled={location === 'running'}
            accessibilityLabel={translate('Use my current location')}
            style={styles.locate}
          >
            {location === 'running' ? (
              <ActivityIndicator size="small" color={color.primaryBlack} />
            ) : (
              <Icon name="crosshair" size={18} color={color.primaryBlack} />
            )}
          </Touchable>
        }
        end={
          isRunning ? (
            <ActivityIndicator
              size="small"
              color={color.primaryBlack}
              accessibilityLabel={translate('Searching')}
            />
          ) : isAnswered ? (
            <ClearButton onPress={() => type('')} />
          ) : (
            <Touchable onPress={() => search(pincode)} disabled={!isPincode(pincode)} style={styles.submit}>
              <HvnText face="medium" size="small" color={isPincode(pincode) ? 'primaryBlack' : 'textLight'}>
                SUBMIT
              </HvnText>
            </Touchable>
          )
        }
      />
      {location === 'unknown' && (
        <HvnText size="small" color="lightText" accessibilityLiveRegion="polite">
          Your phone does not tell us where you are. Please enter your pincode.
        </HvnText>
      )}
    </View>
  );
}

/**
 * The fixed width of `locate` keeps the text in place when the icon and the spinner change over.
 */
const styles = StyleSheet.create({
  search: { gap: spacing.small },
  locate: { width: 32, height: 46, alignItems: 'center', justifyContent: 'center' },
  submit: { minHeight: 46, justifyContent: 'center', paddingHorizontal: spacing.small },
});
