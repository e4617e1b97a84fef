/*
 * Draws a title row that opens and closes a body. Whether it is open is kept in state, but a
 * caller that passes `onPress` takes over the presses and can open it through `active`.
 * `Accordion` decides whether anything shows at all and whether the body is mounted, and `Body`
 * picks how the content is drawn. A closed body isn't in the tree, so state held by its content is
 * lost on closing.
 */
import { InnerBlocks } from '@plovista/app/blocks/InnerBlocks';
import type { BlockViewProps } from '@plovista/app/types';
import { Icon } from '@plovista/app/ui/Icon';
import { toList } from '@plovista/core/template/toList';
import { animateNextLayout } from '@plovista/platform/layoutAnimation';
import { Fragment, isValidElement, type ReactNode, useState } from 'react';
import { ActivityIndicator, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { hasContent } from '../content/hasContent';
import { ThemeText } from '../text/ThemeText';
import { AppTouchable } from '../touchable/AppTouchable';
import type { KitViewProps } from '../types';

interface AccordionAttributes {
  title?: string;
  /** What it holds when there are no inner blocks: a text, or views. */
  data?: ReactNode;
  /** "html" makes HTML of a text in `data`. */
  type?: string;
  /**
   * Read on the first render only; a later change doesn't open or close it.
   */
  initiallyExpanded?: boolean;
  /** One for while it is closed, one for while it is open. */
  icons?: string[];
  /**
   * Puts a spinner in place of the icon and marks the row as busy. The row can still be pressed.
   */
  loading?: boolean;
  /** It stands in a list of filters. */
  filter?: boolean;
  /** Whether it is open, for a caller that handles its presses. */
  active?: boolean;
  /** With `obeyShowOnlyIf`, the accordion shows only while this holds something. */
  showOnlyIf?: unknown;
  /**
   * Has to be exactly true; with another value `showOnlyIf` is ignored.
   */
  obeyShowOnlyIf?: boolean;
  containerStyle?: ViewStyle;
  titleContainerStyle?: ViewStyle;
  titleTextStyle?: TextStyle;
  iconStyle?: TextStyle;
  dataContainerStyle?: ViewStyle;
  dataTextStyle?: TextStyle;
}

/**
 * The parts that a page supplies are optional, so the accordion can also be used with attributes
 * alone.
 */
type AccordionProps = KitViewProps<AccordionAttributes> &
  Partial<Pick<BlockViewProps, 'innerBlocks' | 'blockData' | 'BlocksView'>>;

/** A title that folds what is below it. */
export function Accordion(props: AccordionProps) {
  const { attributes, innerBlocks = [], onPress } = props;
  const { title, data, icons, filter, loading = false, active } = attributes;
  const [isExpanded, setIsExpanded] = useState(Boolean(attributes.initiallyExpanded));
  // This return and the next stay below `useState`, because React needs the same hooks in the same
  // order on each render.
  if (attributes.obeyShowOnlyIf === true && !hasContent(attributes.showOnlyIf)) return null;
  // An empty text counts as no content, so without inner blocks the title is left out as well.
  if (!data && innerBlocks.length === 0) return null;

  // `active` counts only together with `onPress`; without a handler, the own state alone decides.
  const isOpen = Boolean(onPress && active) || isExpanded;
  const toggle = () => {
    // Comes before the state change, since the next layout is the one that this change brings
    // about.
    animateNextLayout();
    setIsExpanded(!isExpanded);
  };
  // Each place has its own default, so a list with one name changes the closed icon and leaves
  // "minus" for the open one.
  const [closedIcon = 'plus', openIcon = 'minus'] = toList(icons);
  return (
    <View style={[styles.frame, attributes.containerStyle]}>
      <AppTouchable
        onPress={onPress ?? toggle}
        aria-expanded={isOpen}
        aria-busy={loading}
        style={[styles.titleRow, attributes.titleContainerStyle]}
      >
        <ThemeText
          size="lg"
          fontFamily="medium"
          style={[styles.title, filter && styles.filterTitle, attributes.titleTextStyle]}
        >
          {title}
        </ThemeText>
        {loading ? (
          <ActivityIndicator size="small" color="#1B1B1B" />
        ) : (
          <Icon
            name={isOpen ? openIcon : closedIcon}
            size={18}
            color="#1B1B1B"
            style={attributes.iconStyle}
          />
        )}
      </AppTouchable>
      {isOpen && (
        <View style={[styles.body, attributes.dataContainerStyle]}>
          <Body {...props} />
        </View>
      )}
    </View>
  );
}

/**
 * Takes the first case that fits: inner blocks, then views in `data`, then a text or number. With
 * inner blocks present, `data` isn't drawn.
 */
function Body({ attributes, innerBlocks = [], blockData, BlocksView, onAction }: AccordionProps) {
  const { data, type, dataTextStyle } = attributes;
  if (innerBlocks.length > 0) {
    return <InnerBlocks {...{ innerBlocks, BlocksView, onAction }} customBlockData={blockData} />;
  }
  if (typeof data === 'object') {
    // A single element is an object too, so it is tested first; otherwise its own fields would be
    // listed. A list or record gives its values, and those that aren't elements are dropped: two
    // views with a text between them come out as the two views.
    const views = isValidElement(data) ? [data] : Object.values(data ?? {}).filter(isValidElement);
    // The wrapper carries a key made from the position, so callers needn't put keys on their
    // views.
    return views.map((view, index) => <Fragment key={index}>{view}</Fragment>);
  }
  if (typeof data !== 'string' && typeof data !== 'number') return null;
  return (
    <ThemeText html={type === 'html'} style={dataTextStyle}>
      {String(data)}
    </ThemeText>
  );
}

const styles = StyleSheet.create({
  frame: {
    marginBottom: 4,
    borderBottomWidth: 1,
    borderBottomColor: '#E9EDF1',
    backgroundColor: '#FFFFFF',
  },
  titleRow: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 12,
    paddingVertical: 10,
  },
  title: { flex: 1 },
  filterTitle: { fontSize: 17 },
  body: { paddingHorizontal: 12, paddingBottom: 12 },
});
