import { type ButtonProps, ButtonView } from '../base/button/ButtonView';
import { styles } from '../base/theme/styles';

/** The forms' button, always in the kit's own colours. */
export const UiKitButton = (props: ButtonProps) => <ButtonView {...props} tokens={styles} />;
