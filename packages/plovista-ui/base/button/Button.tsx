import { usePvThemeState } from '../theme/PvThemeProvider';
import { type ButtonProps, ButtonView } from './ButtonView';

/** The platform kit's button, in the colours of the theme around it. */
export const Button = (props: ButtonProps) => <ButtonView {...props} tokens={usePvThemeState()} />;
