import type { BlockViewProps } from '@plovista/app/types';
import defaults from 'lodash/defaults';
import pick from 'lodash/pick';
import type { TextInputProps } from 'react-native';
import { BoxedField, type BoxedFieldProps } from './BoxedField';
import { fieldText } from './fieldText';
import { useTypedText } from './useFormField';

/** What a page says of the box; its other attributes are not handed on. */
const boxSettings = [
  'type',
  'label',
  'leftIcon',
  'rightIcon',
  'status',
  'caption',
  'captionIcon',
  'autoFocus',
  '__plovistaCustomStyles',
] as const;

interface Settings extends Pick<BoxedFieldProps, (typeof boxSettings)[number]> {
  /** Without it, the field shows what is typed. */
  value?: unknown;
}

export interface UiKitInputAttributes extends Settings {
  /** The key of the page's state that gets the text. */
  name?: string;
  editable?: boolean;
  onChange?: TextInputProps['onChange'];
  autoCompleteType?: TextInputProps['autoComplete'];
}

export interface UiKitInputProps
  extends Settings,
    Pick<BoxedFieldProps, 'glyphColor'>,
    Partial<Pick<BlockViewProps, 'pageDispatch' | 'clientId'>> {
  attributes?: UiKitInputAttributes;
  /** Gets each change in place of the page's state. */
  onChangeText?: (text: string) => void;
}

/** A boxed field, which writes into the page's state. Also drawn by hand, with properties. */
export function UiKitInput({
  attributes = {},
  pageDispatch,
  clientId,
  onChangeText,
  glyphColor,
  ...props
}: UiKitInputProps) {
  const { name, editable, onChange, autoCompleteType = 'off' } = attributes;
  const settings: Settings = defaults({}, attributes, props);
  const { type, value } = settings;
  const typed = useTypedText(value === undefined || value === null ? undefined : fieldText(value));

  const change = (text = '') => {
    typed.setTyped(text);
    if (onChangeText) onChangeText(text);
    else if (name) pageDispatch?.({ type: 'SET_VALUE', name, value: text.trim() });
  };
  return (
    <BoxedField
      {...pick(settings, boxSettings)}
      glyphColor={glyphColor}
      isRoomy={type !== 'noContainer'}
      testID={clientId}
      value={typed.text}
      onChange={onChange}
      onChangeText={change}
      editable={editable !== false}
      autoComplete={autoCompleteType}
    />
  );
}
