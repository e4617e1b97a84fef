import type { Styles } from '@plovista/ui/base/theme/styles';
import { ActionBar as ThemeActionBar } from '@plovista/ui/rows/ActionBar';
import type { ComponentProps } from 'react';
import { useTextLooks } from '../../theme/useTextLooks';

type ThemeProps = ComponentProps<typeof ThemeActionBar>;

export interface ActionBarProps extends Omit<ThemeProps, 'looks'> {
  /** Rows stand a little apart, unless `noMargin` says otherwise. */
  attributes: ThemeProps['attributes'] & { noMargin?: boolean };
  /** Of the title. */
  category?: keyof Styles['fonts'];
}

/** A row that leads on, with its picture whole. */
export function ActionBar({ attributes: { noMargin, ...attributes }, category, ...props }: ActionBarProps) {
  const { drawerItem, loading, fontColor } = attributes;
  const looks = useTextLooks({
    title: [
      category ?? (drawerItem ? 'pageSubHeading' : 'actionTitle'),
      loading ? 'grey' : 'dark',
      fontColor,
    ],
    subTitle: ['highlighter1', 'grey'],
  });
  return (
    <ThemeActionBar
      {...props}
      looks={looks}
      attributes={{
        imageResize: 'contain',
        testId: props.clientId,
        ...attributes,
        containerStyle: { marginBottom: noMargin ? 0 : 4, ...attributes.containerStyle },
      }}
    />
  );
}
