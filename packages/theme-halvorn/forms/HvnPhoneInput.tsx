/*
 * Wraps `PhoneInputBlock` and puts the theme's frame around its input, leaving the other props as
 * they came. The block's own container style comes after the frame in the array, so it wins where
 * both set the same property.
 */
import type { BlockViewProps } from '@plovista/app/types';
import { type PhoneInputAttributes, PhoneInputBlock } from '@plovista/ui/forms/PhoneInputBlock';
import { Platform } from 'react-native';
import { HvnStyleTokens } from '../tokens/HvnStyleTokens';

const { color, spacing } = HvnStyleTokens;

const frame = {
  height: Platform.OS === 'ios' ? 54 : 57,
  marginTop: spacing.small,
  marginBottom: spacing.base,
  borderRadius: spacing.nano,
  borderColor: color.demiDark,
};

/** The field for a phone number, in one line with the theme’s other fields. */
export function HvnPhoneInput({ attributes, ...props }: BlockViewProps<PhoneInputAttributes>) {
  // Taken out first because the `__plovistaCustomStyles` built below replaces the given object
  // whole; the container style is what is carried over.
  const ownFrame = attributes.__plovistaCustomStyles?.input?.container;
  return (
    <PhoneInputBlock
      {...props}
      attributes={{ ...attributes, __plovistaCustomStyles: { input: { container: [frame, ownFrame] } } }}
    />
  );
}
