import { actionOnPressHelper } from '@plovista/app/blocks/actionOnPress';
import type { ActionRecord } from '@plovista/core/types';
import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import type { KitViewProps } from '../types';
import { AppTouchable } from './AppTouchable';

interface PressFrameProps extends Omit<KitViewProps<{ plovistaAction?: ActionRecord }>, 'clientId'> {
  /** For a frame without a text. */
  label?: string;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

const pressedLook = { opacity: 0.7 };

/** The frame of a block. It is a button only where a press does something. */
export function PressFrame({ attributes, onAction, onPress, label, style, children }: PressFrameProps) {
  const press = actionOnPressHelper({ attributes, onAction, onPress });
  if (!press) return <View style={style}>{children}</View>;
  return (
    <AppTouchable
      onPress={press}
      accessibilityLabel={label}
      style={({ pressed }) => [style, pressed && pressedLook]}
    >
      {children}
    </AppTouchable>
  );
}
