/** The theme kit's pressable control, which adds nothing to the platform's. */
export { Touchable as AppTouchable } from '@plovista/platform/touchable';
