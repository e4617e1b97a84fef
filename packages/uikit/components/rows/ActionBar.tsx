import { ActionBar as ThemeActionBar } from '@plovista/ui/rows/ActionBar';
import type { ComponentProps } from 'react';

type ThemeProps = ComponentProps<typeof ThemeActionBar>;

interface ActionBarProps extends ThemeProps {
  /** Rows stand a little apart, unless `noMargin` says otherwise. */
  attributes: ThemeProps['attributes'] & { noMargin?: boolean };
}

/** A row that leads on, with its picture whole. */
export const ActionBar = ({ attributes: { noMargin, ...attributes }, ...props }: ActionBarProps) => (
  <ThemeActionBar
    {...props}
    attributes={{
      imageResize: 'contain',
      testId: props.clientId,
      ...attributes,
      containerStyle: { marginBottom: noMargin ? 0 : 4, ...attributes.containerStyle },
    }}
  />
);
