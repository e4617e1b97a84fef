import { type ButtonProps, ButtonView } from '@plovista/uikit/button/ButtonView';
import { styles } from '@plovista/uikit/theme/styles';

/** The forms' button, always in the kit's own colours. */
export const UiKitButton = (props: ButtonProps) => <ButtonView {...props} tokens={styles} />;
