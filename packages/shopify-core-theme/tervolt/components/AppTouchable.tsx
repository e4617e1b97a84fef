export { Touchable as AppTouchable } from '@plovista/platform/touchable';
