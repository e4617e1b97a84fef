import { Touchable } from '@plovista/platform/touchable';
import { Platform, type PressableProps } from 'react-native';

const pressed = { opacity: Platform.OS === 'android' ? 0.9 : 0.85 };

export interface BaseTouchableProps extends PressableProps {
  /** Takes away the feedback only; presses still arrive. */
  disableTouch?: boolean;
  /** Identifies the control for tests, and names it for screen readers where no label does. */
  clientId?: string;
}

/** What every tappable element of a page is made of. It dims while it is pressed. */
export function BaseTouchable({ disableTouch, clientId, style, ...pressableProps }: BaseTouchableProps) {
  return (
    <Touchable
      {...pressableProps}
      testID={clientId ?? pressableProps.testID}
      accessibilityLabel={pressableProps.accessibilityLabel ?? clientId}
      style={(state) => [
        typeof style === 'function' ? style(state) : style,
        state.pressed && !disableTouch && pressed,
      ]}
    />
  );
}
