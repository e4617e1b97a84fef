import { useTranslate } from '@plovista/app/theme/translations';
import { Icon } from '@plovista/app/ui/Icon';
import { SwiperFlatList, type SwiperFlatListProps, type SwiperHandle } from '@plovista/app/ui/SwiperFlatList';
import { usePvThemeState } from '@plovista/ui/base/theme/PvThemeProvider';
import { AppTouchable } from '@plovista/ui/base/touchable/AppTouchable';
import clamp from 'lodash/clamp';
import { useEffect, useRef } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';

interface PagesProps<T> extends Omit<SwiperFlatListProps<T>, 'ref' | 'initialIndex'> {
  /** The page to show, counted from 0; another one scrolls there. */
  index?: number;
  /** Shows the way to the next page and to the one before. */
  hasArrows?: boolean;
  activeDotColor?: string;
}

/** Pictures to leaf through. */
export function Pages<T>({ index = 0, hasArrows = false, activeDotColor, style, ...swiper }: PagesProps<T>) {
  const { color } = usePvThemeState();
  const pages = useRef<SwiperHandle>(null);
  const last = Math.max(0, swiper.data.length - 1);
  const shown = clamp(index || 0, 0, last);
  const isFirstTime = useRef(true);
  useEffect(() => {
    if (!isFirstTime.current) pages.current?.scrollToIndex({ index: shown });
    isFirstTime.current = false;
  }, [shown]);

  const turn = (by: number) => {
    const page = (pages.current?.getCurrentIndex() ?? 0) + by;
    pages.current?.scrollToIndex({ index: clamp(page, 0, last) });
  };
  return (
    <View style={style}>
      <SwiperFlatList
        paginationStyle={styles.dots}
        paginationStyleItem={styles.dot}
        paginationStyleItemActive={styles.activeDot}
        paginationDefaultColor={color.grey}
        paginationActiveColor={activeDotColor || color.primary}
        {...swiper}
        ref={pages}
        initialIndex={shown}
        style={styles.pages}
      />
      {hasArrows && last > 0 && (
        <>
          <Arrow
            label="Previous picture"
            icon="chevron-left"
            style={styles.atStart}
            onPress={() => turn(-1)}
          />
          <Arrow label="Next picture" icon="chevron-right" style={styles.atEnd} onPress={() => turn(1)} />
        </>
      )}
    </View>
  );
}

interface ArrowProps {
  label: string;
  icon: string;
  style: ViewStyle;
  onPress: () => void;
}

function Arrow({ label, icon, style, onPress }: ArrowProps) {
  const translate = useTranslate();
  const { color } = usePvThemeState();
  return (
    <AppTouchable accessibilityLabel={translate(label)} onPress={onPress} style={[styles.arrow, style]}>
      <Icon name={icon} size={28} color={color.primary} />
    </AppTouchable>
  );
}

const dot = { height: 6, borderRadius: 4, margin: 2 };

const styles = StyleSheet.create({
  pages: { flex: 1 },
  dots: { bottom: 16, start: 12, justifyContent: 'flex-start' },
  dot: { ...dot, width: 6 },
  activeDot: { ...dot, width: 12 },
  arrow: {
    position: 'absolute',
    top: '50%',
    width: 44,
    height: 44,
    marginTop: -22,
    alignItems: 'center',
    justifyContent: 'center',
  },
  atStart: { start: 0 },
  atEnd: { end: 0 },
});
