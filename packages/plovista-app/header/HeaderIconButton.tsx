import type { ActionRecord } from '@plovista/core/types';
import type { ReactElement } from 'react';
import { type ImageSourcePropType, type TextStyle, View, type ViewStyle } from 'react-native';
import { SvgXml } from 'react-native-svg';
import { actionOnPressHelper } from '../blocks/actionOnPress';
import { PlainPicture } from '../images/PlainPicture';
import { createStyleSheet, useStyles } from '../theme/styleSheet';
import type { OnAction } from '../types';
import { BaseText } from '../ui/BaseText';
import { BaseTouchable } from '../ui/BaseTouchable';
import { Icon } from '../ui/Icon';
import { useHeaderColors } from './useHeaderColors';

export interface HeaderIconAttributes {
  iconName?: string;
  iconSize?: number;
  iconColor?: string;
  /** These three take the glyph's place, the first of them that is given. */
  svgIcon?: ReactElement;
  svgXml?: string;
  localImage?: ImageSourcePropType;
  /** The text of the badge. */
  itemCount?: string | number;
  /** The badge's background. */
  activeColor?: string;
  activeTextColor?: string;
  itemCountCustomStyle?: ViewStyle;
  contTextStyle?: TextStyle;
  iconContainerStyle?: ViewStyle;
  plovistaAction?: ActionRecord;
  /** Stands on a white disc, for headers that lie over a picture. */
  overlay?: boolean;
  /** Stands in a tab bar, whose tab brings the space around it. */
  tabBar?: boolean;
}

export interface HeaderIconButtonProps {
  attributes: HeaderIconAttributes;
  clientId?: string;
  accessibilityLabel?: string;
  onPress?: () => void;
  onAction?: OnAction;
}

/** A button of the header: back, menu, cart and the like, with a badge where there is something to count. */
export function HeaderIconButton({
  attributes,
  clientId,
  accessibilityLabel,
  onPress,
  onAction,
}: HeaderIconButtonProps) {
  const { styles } = useStyles(styleSheet);
  const { iconContainerStyle, tabBar, overlay, itemCount } = attributes;

  return (
    <BaseTouchable
      clientId={clientId}
      accessibilityLabel={accessibilityLabel}
      onPress={actionOnPressHelper({ attributes, onAction, onPress })}
      style={[
        styles.button,
        iconContainerStyle,
        tabBar && styles.tabBar,
        overlay && styles.overlay,
        // The disc would cut the badge off.
        overlay && !itemCount && styles.clipped,
      ]}
    >
      <Glyph {...attributes} />
      {itemCount ? <Badge {...attributes} /> : null}
    </BaseTouchable>
  );
}

function Glyph({
  svgIcon,
  svgXml,
  localImage,
  iconName,
  iconSize = 20,
  iconColor,
  overlay,
}: HeaderIconAttributes) {
  const { text } = useHeaderColors();
  if (svgIcon) return svgIcon;
  if (svgXml) return <SvgXml xml={svgXml} />;
  if (localImage) return <PlainPicture source={localImage} style={{ width: iconSize, height: iconSize }} />;
  return <Icon name={iconName} size={iconSize} color={iconColor ?? (overlay ? '#1B1B1B' : text)} />;
}

function Badge({
  itemCount,
  activeColor,
  activeTextColor,
  itemCountCustomStyle,
  contTextStyle,
}: HeaderIconAttributes) {
  const { styles } = useStyles(styleSheet);
  return (
    <View style={[styles.badge, activeColor ? { backgroundColor: activeColor } : null, itemCountCustomStyle]}>
      <BaseText size="xs" color={activeTextColor ?? '#ffffff'} style={contTextStyle} allowFontScaling={false}>
        {String(itemCount)}
      </BaseText>
    </View>
  );
}

const styleSheet = createStyleSheet(() => ({
  button: {
    minWidth: 44,
    minHeight: 44,
    alignItems: 'center',
    justifyContent: 'center',
    padding: 8,
    marginStart: 6,
    position: 'relative',
  },
  tabBar: { minWidth: 0, minHeight: 0, marginStart: 0, padding: 0 },
  overlay: { aspectRatio: 1, padding: 12, backgroundColor: '#FFFFFF', borderRadius: 32 },
  clipped: { overflow: 'hidden' },
  badge: {
    position: 'absolute',
    top: 4,
    end: 4,
    width: 16,
    height: 16,
    borderRadius: 8,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#212121',
    // Sets it off from the glyph, and from a dark header.
    boxShadow: '0 0 0 1px rgba(255, 255, 255, 0.6)',
  },
}));
