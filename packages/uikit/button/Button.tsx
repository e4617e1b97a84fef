import { type ButtonProps, ButtonView } from '@plovista/ui/base/button/ButtonView';
import { usePvThemeState } from '@plovista/ui/base/theme/PvThemeProvider';

/** The platform kit's button, in the colours of the theme around it. */
export const Button = (props: ButtonProps) => <ButtonView {...props} tokens={usePvThemeState()} />;
