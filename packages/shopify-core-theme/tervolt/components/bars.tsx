/*
 * Draws rows with a title and a chevron, in two forms that share `BarContent` and the `row` style.
 * `ActionBar` makes the whole row a button, while `BlockCard` puts its children below a row that
 * takes no press.
 */
import { actionOnPressHelper } from '@plovista/app/blocks/actionOnPress';
import type { OnAction } from '@plovista/app/types';
import { Icon } from '@plovista/app/ui/Icon';
import type { ActionRecord } from '@plovista/core/types';
import type { ReactNode } from 'react';
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import { AppTouchable } from './AppTouchable';
import { Layout } from './Layout';
import { ThemeText } from './ThemeText';

interface BarProps {
  /**
   * Both forms read the title. `ActionBar` also hands the whole object to `actionOnPressHelper`,
   * together with `onPress` and `onAction`.
   */
  attributes?: { title?: string; plovistaAction?: ActionRecord };
  /** Of the background. */
  color?: string;
  /**
   * Colours the chevron as well as the title.
   */
  textColor?: string;
  /**
   * Applied after the background colour, so it can replace it.
   */
  containerStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
}

function BarContent({ attributes, textColor = '#000', textStyle }: BarProps) {
  return (
    <>
      <ThemeText size="lg" fontFamily="medium" color={textColor} style={[title, textStyle]}>
        {attributes?.title}
      </ThemeText>
      <Icon name="chevron-right" size={18} color={textColor} />
    </>
  );
}

/** A row that leads on. */
export const ActionBar = ({
  onPress,
  onAction,
  ...bar
}: BarProps & { onPress?: () => void; onAction?: OnAction }) => (
  <AppTouchable
    onPress={actionOnPressHelper({ attributes: bar.attributes, onPress, onAction })}
    style={[row, { backgroundColor: bar.color ?? '#fff' }, bar.containerStyle]}
  >
    <BarContent {...bar} />
  </AppTouchable>
);

/** A heading of the same look, with what belongs to it. */
export const BlockCard = ({ children, ...bar }: BarProps & { children?: ReactNode }) => (
  <Layout>
    <Layout style={[row, { backgroundColor: bar.color ?? '#fff' }, bar.containerStyle]}>
      <BarContent {...bar} />
    </Layout>
    {children}
  </Layout>
);

/**
 * A minimum and not a fixed height, so a title that wraps makes the row taller.
 */
const row: ViewStyle = { minHeight: 52, flexDirection: 'row', alignItems: 'center', gap: 12, padding: 12 };
/**
 * The title takes the free width, which keeps the chevron at the far end.
 */
const title: TextStyle = { flex: 1 };
