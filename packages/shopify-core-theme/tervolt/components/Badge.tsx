/*
 * Draws a short text on a coloured ground, as wide as the text needs.
 */
import type { ReactNode } from 'react';
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import { Layout } from './Layout';
import { ThemeText } from './ThemeText';

interface BadgeProps {
  /** Of the background. */
  color?: string;
  textColor?: string;
  /**
   * Applied after `color`, so a background given here wins.
   */
  containerStyle?: StyleProp<ViewStyle>;
  /**
   * Reaches the text itself, after `textColor`.
   */
  textStyle?: StyleProp<TextStyle>;
  children?: ReactNode;
}

/** A small label; without a text there is none. */
export const Badge = ({
  color = '#000',
  textColor = '#fff',
  containerStyle,
  textStyle,
  children,
}: BadgeProps) =>
  children ? (
    <Layout style={[badge, { backgroundColor: color }, containerStyle]}>
      <ThemeText size="sm" color={textColor} style={textStyle}>
        {children}
      </ThemeText>
    </Layout>
  ) : null;

/**
 * `alignSelf` keeps the label from stretching across a parent that lays out in a column.
 */
const badge: ViewStyle = { alignSelf: 'flex-start', paddingHorizontal: 6, paddingVertical: 2 };
