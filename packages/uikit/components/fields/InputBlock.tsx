import { UiKitInput, type UiKitInputProps } from '@plovista/ui/forms/UiKitInput';
import { useFieldLook } from './useFieldLook';

/** A boxed field, which writes into the page's state. */
export function InputBlock({ attributes = {}, ...props }: Omit<UiKitInputProps, 'glyphColor'>) {
  const { glyphColor, ...look } = useFieldLook(
    attributes.__plovistaCustomStyles ?? props.__plovistaCustomStyles,
  );
  return <UiKitInput {...props} glyphColor={glyphColor} attributes={{ ...attributes, ...look }} />;
}
