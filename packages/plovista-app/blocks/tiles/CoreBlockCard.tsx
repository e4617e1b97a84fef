/*
 * Draws a section with an optional title row and keeps in its own state whether the children are
 * shown. For an expandable card the surrounding touchable, the title and the button all end in the
 * same toggle; the button first runs the card's action or the caller's press. Collapsing unmounts
 * the children, so state held inside them is lost.
 */
import { isFalse } from '@plovista/core/switches';
import type { ActionRecord } from '@plovista/core/types';
import { animateNextLayout } from '@plovista/platform/layoutAnimation';
import { type ReactNode, useState } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { createStyleSheet, useStyles } from '../../theme/styleSheet';
import type { OnAction } from '../../types';
import { BaseText } from '../../ui/BaseText';
import { BaseTouchable } from '../../ui/BaseTouchable';
import { Icon } from '../../ui/Icon';
import { actionOnPressHelper } from '../actionOnPress';

export interface CardAttributes {
  title?: string;
  showTitle?: unknown;
  /** The text of the button in the title row. */
  accessButton?: string;
  expandable?: unknown;
  expanded?: boolean;
  /** What the button shows instead, where the card can collapse. */
  expandedText?: ReactNode;
  hiddenText?: ReactNode;
  childContainerStyle?: StyleProp<ViewStyle>;
  wholeContainerStyle?: StyleProp<ViewStyle>;
  accessButtonColor?: string;
  accessButtonStyle?: StyleProp<ViewStyle>;
  plovistaAction?: ActionRecord;
  __display?: unknown;
}

export interface CoreBlockCardProps {
  clientId?: string;
  attributes: CardAttributes;
  onAction?: OnAction;
  onPress?: () => void;
  children?: ReactNode;
}

/** A titled section, with a button in its title row, that can collapse. */
export function CoreBlockCard({ clientId, attributes, onAction, onPress, children }: CoreBlockCardProps) {
  const { styles } = useStyles(styleSheet);
  const { title, showTitle, accessButton, expandable, __display = true } = attributes;
  // The attribute gives only the first state. A later change of it does not open or close a card
  // that is already mounted.
  const [isExpanded, setIsExpanded] = useState(attributes.expanded ?? true);
  // Stands below the hooks, because React needs the same hooks in the same order on each render,
  // also when the card turns hidden.
  if (isFalse(__display)) return null;

  // The animation is asked for before the state changes, as it is meant for the layout which that
  // change brings.
  const toggle = () => {
    if (!expandable) return;
    animateNextLayout();
    setIsExpanded(!isExpanded);
  };
  // The helper may give no handler, hence the optional call. On a card without expandable the
  // toggle returns at once, so only the action is left.
  const pressAccessButton = () => {
    actionOnPressHelper({ attributes, onAction, onPress })?.();
    toggle();
  };
  // Only false itself hides the title; a missing showTitle leaves it visible. A button text is
  // enough for a row without a title. Below, an empty accessButton means no button while a missing
  // one still allows the icon, which matters because sectionAttributes passes '' for a button that
  // is switched off.
  const hasTitleRow = (showTitle !== false && Boolean(title)) || Boolean(accessButton);
  // A card that can collapse has the button also without a text.
  const hasAccessButton = Boolean(accessButton) || (Boolean(expandable) && accessButton !== '');

  const section = (
    <View
      testID={clientId}
      style={[(title || accessButton) && styles.section, attributes.wholeContainerStyle]}
    >
      {hasTitleRow ? (
        <View style={styles.titleRow}>
          <Title text={title} isExpanded={isExpanded} onToggle={expandable && title ? toggle : undefined} />
          {hasAccessButton ? (
            <AccessButton attributes={attributes} isExpanded={isExpanded} onPress={pressAccessButton} />
          ) : null}
        </View>
      ) : null}
      {isExpanded ? <View style={attributes.childContainerStyle}>{children}</View> : null}
    </View>
  );
  return expandable ? (
    // Screen readers and keyboards have the title instead, and can reach what stands in the card.
    <BaseTouchable onPress={toggle} accessible={false} accessibilityRole="none" tabIndex={-1}>
      {section}
    </BaseTouchable>
  ) : (
    section
  );
}

interface TitleProps {
  text?: string;
  isExpanded: boolean;
  onToggle?: () => void;
}

/**
 * With onToggle the touchable around the text reports the open state, so the text gives up its
 * header role.
 */
function Title({ text, isExpanded, onToggle }: TitleProps) {
  const title = (
    <BaseText size="md" fontFamily="medium" accessibilityRole={onToggle ? undefined : 'header'}>
      {text}
    </BaseText>
  );
  return onToggle ? (
    <BaseTouchable disableTouch onPress={onToggle} hitSlop={12} aria-expanded={isExpanded}>
      {title}
    </BaseTouchable>
  ) : (
    title
  );
}

interface AccessButtonProps {
  attributes: CardAttributes;
  isExpanded: boolean;
  onPress: () => void;
}

function AccessButton({ attributes, isExpanded, onPress }: AccessButtonProps) {
  const { theme } = useStyles();
  const { title, accessButton, expandable, accessButtonColor, accessButtonStyle } = attributes;
  const plus = <Icon name="plus" size={18} color={accessButtonColor ?? theme.colors.text} />;
  const { expandedText = plus, hiddenText = plus } = attributes;
  // An expandable card never shows accessButton itself: the label is expandedText or hiddenText,
  // each a plus icon when undefined.
  const label = expandable ? (isExpanded ? expandedText : hiddenText) : accessButton;
  // A string is its own label for screen readers. Anything else, such as the icon, borrows
  // accessButton or, failing that, the title: no button text and the title 'Brands' gives
  // 'Brands'.
  const isText = typeof label === 'string';
  return (
    <BaseTouchable
      onPress={onPress}
      hitSlop={14}
      accessibilityLabel={isText ? undefined : accessButton || title}
      style={accessButtonStyle}
    >
      {isText ? (
        <BaseText size="sm" fontFamily="medium" color={accessButtonColor}>
          {label}
        </BaseText>
      ) : (
        label
      )}
    </BaseTouchable>
  );
}

const styleSheet = createStyleSheet(({ colors }) => ({
  section: { backgroundColor: colors.background, marginBottom: 4, paddingTop: 8 },
  titleRow: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 12,
    paddingBottom: 8,
  },
}));
