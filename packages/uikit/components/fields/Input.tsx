import { BoxedField, type BoxedFieldProps } from '@plovista/ui/forms/BoxedField';

interface InputProps extends Omit<BoxedFieldProps, 'isRoomy' | 'testID'> {
  clientId?: string;
  /** "noContainer" leaves out the room above and below the field. */
  styleType?: string;
}

/** A text field with square corners. The caller keeps what is typed. */
export const Input = ({ clientId, styleType, __plovistaCustomStyles: custom, ...props }: InputProps) => (
  <BoxedField
    {...props}
    testID={clientId}
    isRoomy={styleType !== 'noContainer'}
    __plovistaCustomStyles={{ ...custom, container: [square, custom?.container] }}
  />
);

const square = { borderRadius: 0 };
