/*
 * Draws a section with an optional title line above its children, and folds the children away
 * where the card is expandable. BlockCard holds the open state and hands it to TitleLine, which
 * picks what the button shows. A press on the button runs the card's action and then toggles; a
 * press elsewhere on an expandable card just toggles. A card that isn't expandable is a plain
 * View, so its button is the one thing in the card's own layout that takes a press.
 */
import { actionOnPressHelper } from '@plovista/app/blocks/actionOnPress';
import { useStyles } from '@plovista/app/theme/styleSheet';
import { useTranslate } from '@plovista/app/theme/translations';
import { Icon } from '@plovista/app/ui/Icon';
import { isFalse } from '@plovista/core/switches';
import type { ActionRecord } from '@plovista/core/types';
import { animateNextLayout } from '@plovista/platform/layoutAnimation';
import { type ReactNode, useState } from 'react';
import { Pressable, StyleSheet, View, type ViewStyle } from 'react-native';
import { ThemeText } from '../text/ThemeText';
import { AppTouchable } from '../touchable/AppTouchable';
import { hitArea } from '../touchable/hitArea';
import type { KitViewProps, TextLooks } from '../types';

export interface BlockCardAttributes {
  title?: string;
  /**
   * Only `false` hides the title; left out, it shows.
   */
  showTitle?: boolean;
  /** The text at the end of the title's line; an empty one takes the button away. */
  accessButton?: string;
  /**
   * Colours a text in the button; an icon or other node keeps its own look.
   */
  accessButtonColor?: string;
  accessButtonStyle?: ViewStyle;
  expandable?: boolean;
  /** How the card begins. */
  expanded?: boolean;
  /** What the button of an expandable card shows while the card is closed, and while it is open. */
  hiddenText?: ReactNode;
  expandedText?: ReactNode;
  childContainerStyle?: ViewStyle;
  wholeContainerStyle?: ViewStyle;
  __display?: boolean | string;
  plovistaAction?: ActionRecord;
}

export interface BlockCardProps extends KitViewProps<BlockCardAttributes> {
  looks?: TextLooks<'title' | 'button'>;
  children?: ReactNode;
}

const plus = <Icon name="plus" size={18} color="#1B1B1B" />;

/** A section with a title, which can fold its content away. */
export function BlockCard({ attributes, clientId, onPress, onAction, looks, children }: BlockCardProps) {
  const { theme } = useStyles();
  const { title, showTitle, accessButton, expandable = false, expanded = true } = attributes;
  // `expanded` counts at the first render alone; a later change of it doesn't open or close the
  // card.
  const [isOpen, setIsOpen] = useState(expanded);
  // Comes after the hooks, which must run in the same order at each render, also when the card is
  // hidden.
  if (isFalse(attributes.__display)) return null;

  const toggle = () => {
    if (!expandable) return;
    // Asked for before the state changes, so that the folding is the next layout.
    animateNextLayout();
    setIsOpen(!isOpen);
  };
  // The action may be absent, and then the press just toggles. Without `expandable` the toggle
  // does nothing, and the action is all that runs.
  const access = () => {
    actionOnPressHelper({ attributes, onPress, onAction })?.();
    toggle();
  };
  // A hidden title still counts for the frame: title "Offers" with `showTitle` false and no
  // `accessButton` gives the margin, padding and background, but no title line.
  const hasFrame = Boolean(title || accessButton);
  const hasTitleLine = Boolean((showTitle !== false && title) || accessButton);
  const frame = hasFrame && [styles.framed, { backgroundColor: theme.colors.background }];
  const style = [styles.card, frame, attributes.wholeContainerStyle];
  const content = (
    <>
      {hasTitleLine && <TitleLine {...attributes} isOpen={isOpen} onPress={access} looks={looks} />}
      {isOpen && <View style={attributes.childContainerStyle}>{children}</View>}
    </>
  );

  // A control that is switched off would switch off all that stands in it.
  if (!expandable) {
    return (
      <View testID={clientId} style={style}>
        {content}
      </View>
    );
  }
  return (
    <Pressable
      testID={clientId}
      onPress={toggle}
      // The button in the title's line says what a press does.
      accessible={false}
      tabIndex={-1}
      style={style}
    >
      {content}
    </Pressable>
  );
}

interface TitleLineProps extends BlockCardAttributes, Pick<BlockCardProps, 'looks'> {
  isOpen: boolean;
  onPress: () => void;
}

function TitleLine({
  title,
  showTitle,
  accessButton,
  accessButtonColor,
  accessButtonStyle,
  expandable,
  hiddenText = plus,
  expandedText = plus,
  isOpen,
  onPress,
  looks = {},
}: TitleLineProps) {
  const { theme } = useStyles();
  const translate = useTranslate();
  // An expandable card shows one of these two in its button, never the text of `accessButton`.
  const drawn = isOpen ? expandedText : hiddenText;
  // React Native draws a bare string only inside a text element, so strings are wrapped and other
  // nodes pass as they are.
  const asText = (text: ReactNode) =>
    typeof text === 'string' ? (
      <ThemeText size="sm" fontFamily="medium" color={accessButtonColor} style={looks.button}>
        {text}
      </ThemeText>
    ) : (
      text
    );
  // Expandable cards have the button unless `accessButton` is the empty string, so leaving it out
  // keeps the button. Other cards need a text: left out or empty, there is no button.
  const hasButton = expandable ? accessButton !== '' : Boolean(accessButton);
  // The title's view stays even without a title, as its flex fills the line and keeps the button
  // at the end.
  return (
    <View style={styles.titleLine}>
      <View style={styles.title}>
        {showTitle !== false && title ? (
          <ThemeText
            size="md"
            fontFamily="medium"
            color={theme.colors.text}
            accessibilityRole="header"
            style={looks.title}
          >
            {title}
          </ThemeText>
        ) : null}
      </View>
      {hasButton && (
        <AppTouchable
          onPress={onPress}
          hitSlop={hitArea(26)}
          accessibilityLabel={expandable && title ? translate(title) : undefined}
          aria-expanded={expandable ? isOpen : undefined}
          style={[styles.access, accessButtonStyle]}
        >
          {expandable ? asText(drawn) : asText(accessButton)}
        </AppTouchable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { width: '100%' },
  framed: { marginBottom: 4, paddingTop: 8 },
  titleLine: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: 12, paddingBottom: 8 },
  title: { flex: 1, alignItems: 'flex-start' },
  access: { paddingVertical: 4, paddingStart: 12, justifyContent: 'center' },
});
