import { BaseTouchable, type BaseTouchableProps } from '@plovista/app/ui/BaseTouchable';

export interface AppTouchableProps extends BaseTouchableProps {
  testId?: string;
  /** How much of the control is left to see while it is pressed. */
  activeOpacity?: number;
}

/** The platform kit's touch area. `disableTouch` takes away only the feedback. */
export const AppTouchable = ({
  testId,
  clientId,
  activeOpacity,
  disableTouch,
  style,
  ...props
}: AppTouchableProps) => (
  <BaseTouchable
    {...props}
    testID={testId ?? clientId ?? props.testID}
    disableTouch={disableTouch || activeOpacity !== undefined}
    style={(state) => [
      typeof style === 'function' ? style(state) : style,
      state.pressed && activeOpacity !== undefined && { opacity: activeOpacity },
    ]}
  />
);
