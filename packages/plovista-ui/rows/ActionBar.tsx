import { actionOnPressHelper } from '@plovista/app/blocks/actionOnPress';
import { Icon } from '@plovista/app/ui/Icon';
import type { ActionRecord } from '@plovista/core/types';
import type { ReactNode } from 'react';
import { ActivityIndicator, type ImageResizeMode, StyleSheet, View, type ViewStyle } from 'react-native';
import { AppImage } from '../layout/AppImage';
import { ThemeText } from '../text/ThemeText';
import { AppTouchable } from '../touchable/AppTouchable';
import type { KitViewProps, TextLooks } from '../types';

export interface ActionBarAttributes {
  title?: string;
  /** The title where there is no `title`. */
  text?: string;
  subTitle?: string;
  leftIcon?: string;
  featureImg?: string;
  image?: { url?: string };
  imageSize?: number;
  imageResize?: ImageResizeMode;
  rightIcon?: string;
  /** "title" is the heading of the rows below it. */
  type?: string;
  drawerItem?: boolean;
  /** The row's action runs; it takes no presses. */
  loading?: boolean;
  fontColor?: string;
  containerStyle?: ViewStyle;
  testId?: string;
  plovistaAction?: ActionRecord;
}

interface ActionBarProps extends KitViewProps<ActionBarAttributes> {
  /** Stands before the title, where there is no address of a picture. */
  picture?: ReactNode;
  /** Given where the rows are a choice: whether this one is chosen. */
  isSelected?: boolean;
  /** Given where the row folds others away: whether they show. */
  isExpanded?: boolean;
  looks?: TextLooks<'title' | 'subTitle'>;
}

/** A row that leads on: an icon or a picture, a title, and what shows that it can be pressed. */
export function ActionBar({
  attributes,
  clientId,
  picture,
  onPress,
  onAction,
  looks = {},
  ...state
}: ActionBarProps) {
  const {
    title,
    text,
    subTitle,
    leftIcon,
    featureImg,
    image,
    imageSize = 30,
    imageResize = 'cover',
  } = attributes;
  const { drawerItem = false, loading = false, fontColor, containerStyle, testId } = attributes;
  const uri = featureImg || image?.url;
  return (
    <AppTouchable
      testID={testId}
      disabled={loading}
      aria-busy={loading}
      accessibilityRole={state.isSelected === undefined ? 'button' : 'radio'}
      aria-checked={state.isSelected}
      aria-expanded={state.isExpanded}
      onPress={actionOnPressHelper({ attributes, onPress, onAction })}
      style={({ pressed }) => [
        styles.row,
        drawerItem && styles.drawerRow,
        attributes.type === 'title' && styles.heading,
        containerStyle,
        pressed && styles.pressed,
      ]}
    >
      <Icon name={leftIcon} size={18} color={loading ? '#A9AEB7' : '#4F4F4F'} />
      {uri ? (
        <AppImage
          uri={uri}
          accessible={false}
          resizeMode={imageResize}
          style={{ width: imageSize, height: imageSize }}
        />
      ) : (
        picture
      )}
      <View style={styles.texts}>
        <ThemeText
          testId={clientId && `${clientId}-title`}
          numberOfLines={1}
          fontFamily="medium"
          size={drawerItem ? 'md' : 'lg'}
          color={fontColor}
          style={looks.title}
        >
          {title || text}
        </ThemeText>
        {subTitle ? (
          <ThemeText size="sm" color="#A9AEB7" style={looks.subTitle}>
            {subTitle}
          </ThemeText>
        ) : null}
      </View>
      <Trailing {...attributes} />
    </AppTouchable>
  );
}

function Trailing({ loading, type, rightIcon, fontColor }: ActionBarAttributes) {
  if (loading) return <ActivityIndicator size="small" color={fontColor ?? '#4F4F4F'} />;
  if (type === 'title') return null;
  return <Icon name={rightIcon ?? 'chevron-right'} size={18} color={fontColor ?? '#1B1B1B'} />;
}

const styles = StyleSheet.create({
  row: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 12,
    borderRadius: 4,
    backgroundColor: '#FFFFFF',
  },
  drawerRow: { padding: 8 },
  heading: { borderTopWidth: 1, borderTopColor: '#E9EDF1' },
  pressed: { opacity: 0.7 },
  // A title whose script runs against the layout begins where the layout does.
  texts: { flex: 1, alignItems: 'flex-start' },
});
