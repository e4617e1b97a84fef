import { type HeaderIconAttributes, HeaderIconButton } from '@plovista/app/header/HeaderIconButton';
import { useTranslate } from '@plovista/app/theme/translations';
import { styles } from '../styles';
import type { KitViewProps } from '../types';
import { inWords } from './inWords';

export interface LayoutIconProps extends KitViewProps<HeaderIconAttributes> {
  accessibilityLabel?: string;
}

/** An icon to press, with a number where there is something to count. */
export function LayoutIcon({ attributes, clientId, accessibilityLabel, onPress, onAction }: LayoutIconProps) {
  const translate = useTranslate();
  const { iconName, iconColor = '#1B1B1B', contTextStyle, iconContainerStyle } = attributes;
  return (
    <HeaderIconButton
      attributes={{
        ...attributes,
        iconColor,
        // As wide as its icon, or the number would stand at the far end of a page.
        iconContainerStyle: { alignSelf: 'center', ...iconContainerStyle },
        contTextStyle: { fontSize: styles.size['10'], ...contTextStyle },
      }}
      clientId={`toolbaricon-${clientId}`}
      accessibilityLabel={accessibilityLabel ?? translate(inWords(iconName))}
      onPress={onPress}
      onAction={onAction}
    />
  );
}
