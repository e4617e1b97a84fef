import { usePvThemeState } from '@plovista/ui/base/theme/PvThemeProvider';
import { paletteColor } from '@plovista/ui/base/theme/paletteColor';
import { FormInputBlock, type FormInputProps } from '@plovista/ui/forms/FormInputBlock';

interface KitFormInputProps extends Omit<FormInputProps, 'color' | 'isFramed'> {
  attributes: FormInputProps['attributes'] & {
    /** An entry of the palette, which colours the field. */
    status?: string;
    noOutline?: boolean;
  };
}

/** An outlined field of a form, with the label inside. */
export function KitFormInput(props: KitFormInputProps) {
  const { color } = usePvThemeState();
  const { status, noOutline } = props.attributes;
  return <FormInputBlock {...props} color={paletteColor(color, status)} isFramed={noOutline !== true} />;
}
