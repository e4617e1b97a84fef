import type { BlockViewProps } from '@plovista/app/types';
import { type FormFieldAttributes, useBoundValue } from '@plovista/ui/forms/useFormField';
import { CheckBox, type CheckBoxProps } from '../../selection/CheckBox';

interface FormCheckboxAttributes
  extends Pick<FormFieldAttributes, 'name' | 'parentName'>,
    Pick<CheckBoxProps, 'label' | 'activeColor' | 'testId'> {
  defaultValue?: unknown;
}

/** A yes or no, which the page's form keeps. */
export function FormCheckboxInputBlock({
  attributes,
  coreDispatch,
}: Pick<BlockViewProps<FormCheckboxAttributes>, 'attributes' | 'coreDispatch'>) {
  const { label, activeColor, testId } = attributes;
  const { stored, write } = useBoundValue(attributes, coreDispatch);
  return (
    <CheckBox
      label={label}
      value={Boolean(stored)}
      onValueChange={write}
      activeColor={activeColor}
      testId={testId}
    />
  );
}
