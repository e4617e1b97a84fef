import { Icon } from '@plovista/app/ui/Icon';
import type { ActionRecord } from '@plovista/core/types';
import { Button } from '@plovista/ui/buttons/Button';
import { ratingColor } from '@plovista/ui/content/card/cardRules';
import { Badge } from '@plovista/ui/rows/Badge';
import { ThemeText } from '@plovista/ui/text/ThemeText';
import { PressFrame } from '@plovista/ui/touchable/PressFrame';
import type { KitViewProps } from '@plovista/ui/types';
import { StyleSheet, View } from 'react-native';

interface ReviewStripAttributes {
  title?: string;
  average_rating?: string | number;
  count?: string | number;
  buttonTitle?: string;
  buttonAction?: ActionRecord;
  /** What a press on the title does. */
  plovistaAction?: ActionRecord;
}

interface ReviewStripProps extends KitViewProps<ReviewStripAttributes> {
  countColor?: string;
}

/** A product's rating in one line, which leads to its reviews. */
export function ReviewStrip({ attributes, onAction, onPress, countColor = '#667085' }: ReviewStripProps) {
  const { title, average_rating: rating, count, buttonTitle, buttonAction } = attributes;
  return (
    <View style={styles.strip}>
      <PressFrame attributes={attributes} onAction={onAction} onPress={onPress} style={styles.summary}>
        <View style={styles.title}>
          <ThemeText size="md" fontFamily="medium">
            {title}
          </ThemeText>
          <Icon name="chevron-right" size={16} color="#1B1B1B" />
        </View>
        {rating ? <Badge text={rating} iconName="star" color={ratingColor(rating)} /> : null}
        {count ? <ThemeText size="sm" color={countColor}>{`${count} Reviews`}</ThemeText> : null}
      </PressFrame>
      {buttonTitle ? (
        <Button
          title={buttonTitle}
          isOutline
          size="sm"
          color="#1B1B1B"
          onPress={() => void (buttonAction && onAction?.(buttonAction))}
        />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  strip: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    paddingHorizontal: 12,
    backgroundColor: '#FFFFFF',
  },
  summary: {
    flexShrink: 1,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    alignContent: 'center',
    gap: 8,
    minHeight: 52,
  },
  title: { flexDirection: 'row', alignItems: 'center', gap: 4 },
});
