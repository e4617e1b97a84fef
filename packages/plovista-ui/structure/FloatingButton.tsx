/*
 * Draws a button that floats above the page in one of two forms: a disc with only an icon, or a
 * pill with a label part and a closing part. Both forms run the same handler, made from the
 * attributes and callbacks. Visibility is kept in state, which closing the pill turns off; nothing
 * here turns it on again, so the button stays away until the component is mounted anew.
 */
import { actionOnPressHelper } from '@plovista/app/blocks/actionOnPress';
import { useTranslate } from '@plovista/app/theme/translations';
import { Icon } from '@plovista/app/ui/Icon';
import { isOn } from '@plovista/core/switches';
import type { ActionRecord } from '@plovista/core/types';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { inWords } from '../rows/inWords';
import { ThemeText } from '../text/ThemeText';
import { AppTouchable } from '../touchable/AppTouchable';
import { hitArea } from '../touchable/hitArea';
import type { KitViewProps, TextLooks } from '../types';

interface FloatingButtonAttributes {
  /**
   * The visible text of the pill. The disc doesn't draw it, but takes it as the first choice for
   * what screen readers say.
   */
  label?: string;
  iconName?: string;
  /** "iconButton" is a round button in the corner; anything else is a pill that can be closed. */
  type?: string;
  /**
   * Goes through `isOn` to become the starting visibility. It counts on the first render only, so
   * a later change neither shows nor hides the button.
   */
  visibilityStatus?: boolean | number | string;
  plovistaAction?: ActionRecord;
}

interface FloatingButtonProps extends KitViewProps<FloatingButtonAttributes> {
  /** The ground of the pill, as six hexadecimal digits. */
  color?: string;
  looks?: TextLooks<'label'>;
}

/** A button that stays in its place above the page. */
export function FloatingButton({
  attributes,
  onAction,
  onPress,
  color: backgroundColor = '#212121',
  looks = {},
}: FloatingButtonProps) {
  const translate = useTranslate();
  const { label, iconName, type, visibilityStatus, plovistaAction } = attributes;
  const [isVisible, setIsVisible] = useState(isOn(visibilityStatus));
  // Stands below the hooks, so that hiding the button doesn't change which hooks run.
  if (!isVisible) return null;

  const press = actionOnPressHelper({ attributes, onAction, onPress });
  // A lone icon has no text to read out, so a name is sought in the label, then the action's
  // title, then the icon's name. `||` passes over empty strings as well. With only the icon
  // "shopping-bag", "Shopping bag" is what goes to `translate`.
  if (type === 'iconButton') {
    return (
      <AppTouchable
        accessibilityLabel={translate(label || plovistaAction?.title || inWords(iconName))}
        onPress={press}
        style={({ pressed }) => [styles.disc, pressed && styles.pressed]}
      >
        <Icon name={iconName} size={24} color="#1B1B1B" />
      </AppTouchable>
    );
  }
  // The two touchables stand side by side rather than one inside the other, so closing doesn't run
  // the action. The closing part adds `E6` to the colour as its alpha, about 90 percent: #212121
  // becomes #212121E6. This is why `color` has to be six digits.
  return (
    <View style={styles.pill}>
      <AppTouchable
        onPress={press}
        style={({ pressed }) => [
          styles.part,
          styles.labelPart,
          { backgroundColor },
          pressed && styles.pressed,
        ]}
      >
        <Icon name={iconName} size={15} color="#FFFFFF" />
        <ThemeText size="sm" color="#FFFFFF" style={looks.label}>
          {label}
        </ThemeText>
      </AppTouchable>
      <AppTouchable
        accessibilityLabel={translate('Close')}
        onPress={() => setIsVisible(false)}
        hitSlop={hitArea(44, 40)}
        style={[styles.part, styles.closePart, { backgroundColor: `${backgroundColor}E6` }]}
      >
        <Icon name="x" size={15} color="#FFFFFF" />
      </AppTouchable>
    </View>
  );
}

/**
 * Shared by disc and pill, so both cast the same shadow and have the same place in the stacking
 * order.
 */
const raised = { boxShadow: '0 2px 10px rgba(0, 0, 0, 0.25)', zIndex: 10 } as const;

/**
 * The pill doesn't clip its parts, so each part rounds its own outer corners. The radius of 24
 * stands in `pill`, `labelPart` and `closePart`, and has to change in all three together.
 */
const styles = StyleSheet.create({
  disc: {
    ...raised,
    position: 'absolute',
    bottom: 24,
    end: 24,
    padding: 16,
    borderRadius: 32,
    backgroundColor: '#FFFFFF',
  },
  pill: {
    ...raised,
    position: 'absolute',
    bottom: 72,
    alignSelf: 'center',
    flexDirection: 'row',
    borderRadius: 24,
  },
  part: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 8 },
  labelPart: {
    paddingStart: 18,
    paddingEnd: 14,
    borderTopStartRadius: 24,
    borderBottomStartRadius: 24,
  },
  closePart: {
    paddingStart: 10,
    paddingEnd: 15,
    borderTopEndRadius: 24,
    borderBottomEndRadius: 24,
  },
  pressed: { opacity: 0.8 },
});
