import type { ActionRecord } from '@plovista/core/types';
import { type ReactNode, useState } from 'react';
import { LayoutAnimation, type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native';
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
  accessButtonStyle?: StyleProp<TextStyle>;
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
  const { title, showTitle, accessButton = '', expandable, __display = true } = attributes;
  const [isExpanded, setIsExpanded] = useState(attributes.expanded ?? true);
  if (__display === false || __display === 'false') return null;

  const toggle = () => {
    if (!expandable) return;
    LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut);
    setIsExpanded(!isExpanded);
  };
  const pressAccessButton = () => {
    actionOnPressHelper({ attributes, onAction, onPress })?.();
    toggle();
  };
  const hasTitleRow = (showTitle !== false && Boolean(title)) || Boolean(accessButton);

  return (
    <BaseTouchable
      disableTouch={!expandable}
      onPress={toggle}
      accessible={Boolean(expandable)}
      accessibilityState={expandable ? { expanded: isExpanded } : undefined}
      accessibilityLabel={expandable ? title : undefined}
      accessibilityRole={expandable ? 'button' : 'none'}
    >
      <View
        testID={clientId}
        style={[(title || accessButton) && styles.section, attributes.wholeContainerStyle]}
      >
        {hasTitleRow ? (
          <View style={styles.titleRow}>
            <BaseText size="md" fontFamily="medium" accessibilityRole="header">
              {title}
            </BaseText>
            {accessButton ? (
              <BaseTouchable onPress={pressAccessButton} hitSlop={12} accessibilityLabel={accessButton}>
                <AccessLabel attributes={attributes} isExpanded={isExpanded} />
              </BaseTouchable>
            ) : null}
          </View>
        ) : null}
        {isExpanded ? <View style={attributes.childContainerStyle}>{children}</View> : null}
      </View>
    </BaseTouchable>
  );
}

const plus = <Icon name="plus" size={18} />;

function AccessLabel({ attributes, isExpanded }: { attributes: CardAttributes; isExpanded: boolean }) {
  const { accessButton, expandable, expandedText = plus, hiddenText = plus } = attributes;
  const label = expandable ? (isExpanded ? expandedText : hiddenText) : accessButton;
  return typeof label === 'string' ? (
    <BaseText
      size="sm"
      fontFamily="medium"
      color={attributes.accessButtonColor}
      style={attributes.accessButtonStyle}
    >
      {label}
    </BaseText>
  ) : (
    label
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
