import { BoxedField, type BoxedFieldProps } from '@plovista/ui/forms/BoxedField';
import { useFieldLook } from './useFieldLook';

interface InputProps extends Omit<BoxedFieldProps, 'isRoomy' | 'testID' | 'glyphColor'> {
  clientId?: string;
  /** "noContainer" leaves out the room above and below the field. */
  styleType?: string;
}

/** A text field with square corners. The caller keeps what is typed. */
export function Input({ clientId, styleType, __plovistaCustomStyles: custom, ...props }: InputProps) {
  const look = useFieldLook({ ...custom, container: [square, custom?.container] });
  return <BoxedField {...props} {...look} testID={clientId} isRoomy={styleType !== 'noContainer'} />;
}

const square = { borderRadius: 0 };
