import { Pressable, type PressableProps } from 'react-native';

/** What takes presses. Screen readers call it a button unless it says otherwise. */
export const Touchable = (props: PressableProps) => <Pressable accessibilityRole="button" {...props} />;
