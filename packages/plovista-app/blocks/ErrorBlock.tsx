/*
 * Picks at most one notice from the attributes: a failure goes before an empty state, and that
 * before a blank one. The choice is made without hooks, so each notice is a component of its own
 * that can call its hooks unconditionally. Failure and blank notices send their text through
 * `StateText`, while the empty one draws its own with another colour and margin. Texts are
 * translated, and their colour follows the theme.
 */
import { View, type ViewProps } from 'react-native';
import { createStyleSheet, useStyles } from '../theme/styleSheet';
import { useTheme } from '../theme/ThemeProvider';
import { useTranslate } from '../theme/translations';
import type { BlockViewProps } from '../types';
import { CategoryText } from '../ui/CategoryText';
import { EmptyCartPicture } from '../ui/emptyPictures';
import { Icon } from '../ui/Icon';
import { color, font, spacing } from '../ui/pageEngineStyles';
import { StateButton } from '../ui/StateButton';
import { FailureIcon, StateIcon } from '../ui/StateIcon';
import { safeViewProps } from '../ui/viewProps';

export interface ErrorAttributes {
  /** Counts when it has a field, or is a text. */
  error?: unknown;
  errorText?: string;
  onErrorRetry?: () => void;
  /**
   * Judged by truthiness alone, so an empty array here still counts as empty state.
   */
  empty?: unknown;
  emptyText?: string;
  /**
   * Only an exact `false` hides the empty view; `undefined` or 0 leaves it shown.
   */
  showEmptyView?: unknown;
  emptyRetry?: () => void;
  blank?: unknown;
  message?: string;
  iconName?: string;
  otherProps?: ViewProps;
}

/**
 * `Object()` turns null and undefined into an object without keys, so neither counts. A text such
 * as 'no' is boxed with the keys 0 and 1 and counts, while '' or a number has none.
 */
const hasFields = (error: unknown): boolean => Object.keys(Object(error)).length > 0;

/** Tells that something has failed, that there is nothing to show, or what the shopper can do here. */
export function ErrorBlock({ attributes }: BlockViewProps<ErrorAttributes>) {
  // The order matters: with both `error` and `empty` set, the failure is shown. A hidden empty
  // view ends the choice with null and does not fall through to `blank`.
  if (hasFields(attributes.error)) return <Failure {...attributes} />;
  if (attributes.empty) return attributes.showEmptyView === false ? null : <Empty {...attributes} />;
  return attributes.blank ? <Blank {...attributes} /> : null;
}

/**
 * `otherProps` are spread last, so whatever `safeViewProps` lets through replaces the style and
 * role set before it.
 */
function Failure({ errorText, iconName, onErrorRetry, otherProps }: ErrorAttributes) {
  const { styles } = useStyles(styleSheet);
  return (
    <View style={styles.state} accessibilityRole="alert" {...safeViewProps(otherProps)}>
      <FailureIcon name={iconName} />
      <StateText>{errorText}</StateText>
      {onErrorRetry ? <StateButton onPress={onErrorRetry}>RETRY</StateButton> : null}
    </View>
  );
}

function Empty({ emptyText = '', iconName, emptyRetry, otherProps }: ErrorAttributes) {
  const { styles, theme } = useStyles(styleSheet);
  const translate = useTranslate();
  const textColor = useTextColor('#334155');
  return (
    <View style={[styles.state, { backgroundColor: theme.colors.background }]} {...safeViewProps(otherProps)}>
      {iconName ? (
        <Icon name={iconName} size={font.size.xxl} color={color.grey} />
      ) : (
        <EmptyCartPicture width={180} height={180} />
      )}
      <CategoryText category="actionTitle" fontColor={textColor} style={styles.emptyText}>
        {translate(emptyText)}
      </CategoryText>
      {emptyRetry ? (
        <StateButton onPress={emptyRetry} style={styles.wayOn}>
          Continue Shopping
        </StateButton>
      ) : null}
    </View>
  );
}

/**
 * Unlike the empty state, this one has no picture to fall back on and no button: without
 * `iconName` only the text stands.
 */
function Blank({ message, iconName, otherProps }: ErrorAttributes) {
  const { styles } = useStyles(styleSheet);
  return (
    <View style={styles.state} {...safeViewProps(otherProps)}>
      {iconName ? <StateIcon name={iconName} tint={color.grey} /> : null}
      <StateText>{message}</StateText>
    </View>
  );
}

/** On a dark page, the colour that a text has on a light one could not be read. */
function useTextColor(onLight: string): string {
  // Two sources are needed: `useTheme().theme` is compared as the name of the mode, while the
  // `theme` of `useStyles` holds the colours.
  const { theme } = useStyles();
  return useTheme().theme === 'dark' ? theme.colors.text : onLight;
}

/**
 * The default covers a missing `errorText` or `message`, so that `translate` gets a string.
 */
function StateText({ children = '' }: { children?: string }) {
  const { styles } = useStyles(styleSheet);
  const translate = useTranslate();
  return (
    <CategoryText category="actionTitle" fontColor={useTextColor(color.dark)} style={styles.stateText}>
      {translate(children)}
    </CategoryText>
  );
}

const styleSheet = createStyleSheet(() => ({
  state: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    paddingTop: 2 * spacing.lg,
    paddingBottom: spacing.lg,
  },
  stateText: { marginTop: spacing.base, marginBottom: spacing.lg, textAlign: 'center' },
  emptyText: { fontSize: 18, marginBottom: 32, textAlign: 'center' },
  wayOn: { borderRadius: 8, backgroundColor: '#1E293B' },
}));
