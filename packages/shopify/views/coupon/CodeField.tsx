import { Button } from '@plovista/ui/base/button/Button';
import { UiKitInput } from '@plovista/ui/forms/UiKitInput';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { codeStyles } from './CodeLine';

interface CodeFieldProps {
  /** What is typed, and what can be done with it. */
  entry: {
    code: string;
    isApplied: boolean;
    isBusy: boolean;
    type: (text: string) => void;
    apply: () => void;
  };
  autoFocus?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** A field for a code, with a button that applies it to the bag. */
export const CodeField = ({ entry, autoFocus, style }: CodeFieldProps) => (
  <View style={[codeStyles.line, style]}>
    <View style={codeStyles.texts}>
      <UiKitInput
        label="Enter Coupon Code"
        leftIcon="gift"
        value={entry.code}
        onChangeText={entry.type}
        autoFocus={autoFocus}
        {...(entry.isApplied
          ? { status: 'success', caption: 'Coupon applied', captionIcon: 'check' }
          : { status: 'grey' })}
      />
    </View>
    <Button baseSize status="dark" loading={entry.isBusy} onPress={entry.apply}>
      Apply
    </Button>
  </View>
);
