/*
 * Draws grey outlines of a page while its content loads. The type picks a shape, each shape is put
 * together from the same few boxes, tiles and cards, and one animated view around it fades them
 * all together. Colours come from the current theme, so the outlines suit both schemes.
 */
import type { ReactNode } from 'react';
import { type DimensionValue, useWindowDimensions, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { createStyleSheet, useStyles } from '../theme/styleSheet';
import { useTranslate } from '../theme/translations';

interface BoxProps {
  height: number;
  width?: DimensionValue;
  radius?: number;
  margin?: number;
  /** The space above it. */
  gap?: number;
}

/** A grey box in the place of an image or a text. */
function Box({ height, width = '100%', radius = 8, margin, gap }: BoxProps) {
  // The muted colour at 0.7 lets the background show through: #C0C0C0 gives rgba(192, 192, 192,
  // 0.7).
  const { theme } = useStyles();
  const backgroundColor = theme.utils.hexToRGBA(theme.colors.muted, 0.7);
  // `marginTop` wins over `margin`, so a gap changes the upper side only; without one the margin
  // holds all round.
  return (
    <View
      style={{ height, width, borderRadius: radius, margin, marginTop: gap ?? margin, backgroundColor }}
    />
  );
}

const Tile = () => <Box height={110} width={110} radius={16} margin={6} />;

/**
 * Further tiles join the same wrapping row. A tile takes 122 with its margins, so the 366 left by
 * the paddings of "home" in a width of 390 hold exactly three.
 */
function ThreeTiles({ children }: { children?: ReactNode }) {
  const { styles } = useStyles(styleSheet);
  return (
    <View style={styles.tiles}>
      <Tile />
      <Tile />
      <Tile />
      {children}
    </View>
  );
}

const Tiles = () => (
  <ThreeTiles>
    <Tile />
    <Tile />
    <Tile />
  </ThreeTiles>
);

function Card() {
  const { styles } = useStyles(styleSheet);
  return (
    <View style={styles.card} testID="skeleton-card">
      <Box height={120} />
      <Box height={20} radius={4} gap={8} />
      <Box height={20} width={80} radius={4} gap={6} />
    </View>
  );
}

function CardPair({ Item = Card }: { Item?: () => ReactNode }) {
  const { styles } = useStyles(styleSheet);
  return (
    <View style={styles.pair}>
      <Item />
      <Item />
    </View>
  );
}

/** As high as a product's card in a strip, so that what is below the strip stays in place when it is there. */
function TallCard() {
  const { styles } = useStyles(styleSheet);
  // The image follows the window: at a width of 400 it is 250 high, and the card comes to 390 with
  // its lines, gaps and padding.
  const { width } = useWindowDimensions();
  return (
    <View style={styles.card}>
      <Box height={width / 1.6} />
      <Box height={20} radius={4} gap={8} />
      <Box height={20} width={80} radius={4} gap={8} />
      <Box height={20} width={120} radius={4} gap={8} />
      <Box height={32} width={110} gap={8} />
    </View>
  );
}

/**
 * A width over 100% runs past the edge, as a strip does, and the skeleton's hidden overflow clips
 * it.
 */
function Padded({ width = '100%', children }: { width?: DimensionValue; children: ReactNode }) {
  return <View style={{ width, padding: 8 }}>{children}</View>;
}

const shapes: Record<string, () => ReactNode> = {
  home: () => (
    <Padded>
      <Box height={180} />
      <Tiles />
      <Box height={30} width={180} margin={6} />
      <CardPair />
    </Padded>
  ),
  'product-detail': () => (
    <Padded>
      <Box height={400} />
      <Box height={120} gap={8} />
      <Box height={50} gap={8} />
      <Box height={50} gap={8} />
      <Box height={50} gap={8} />
      <Box height={50} gap={8} />
    </Padded>
  ),
  'product-grid': () => (
    <Padded>
      <CardPair />
      <CardPair />
      <CardPair />
      <CardPair />
      <CardPair />
      <CardPair />
    </Padded>
  ),
  'product-scroller': () => (
    <Padded width="120%">
      <CardPair Item={TallCard} />
    </Padded>
  ),
  grid: Tiles,
  tiles: () => <ThreeTiles />,
};

const Normal = () => (
  <Padded>
    <Box height={150} />
    <Box height={150} gap={8} />
    <Box height={150} gap={8} />
    <Box height={150} gap={8} />
  </Padded>
);

/** A page in outlines, breathing slowly while its content loads. */
export function LoadingSkeleton({ type = 'normal' }: { type?: string }) {
  // `styleSheet` and `breathing` are set further down; that works because they are read only when
  // a component draws, after the module has run.
  const { styles } = useStyles(styleSheet);
  const translate = useTranslate();
  // Only the record's own keys count, so an inherited name such as "toString" gets the normal
  // shape, like any unknown type.
  const Shape = Object.hasOwn(shapes, type) ? shapes[type] : undefined;
  return (
    <View
      style={styles.skeleton}
      accessible
      accessibilityRole="progressbar"
      accessibilityLabel={translate('Loading')}
    >
      <Animated.View style={[styles.shape, breathing]}>{Shape ? <Shape /> : <Normal />}</Animated.View>
    </View>
  );
}

/**
 * Alternating runs fade out and back in 900 ms each, without a jump between them.
 */
const breathing = {
  animationName: { from: { opacity: 1 }, to: { opacity: 0.6 } },
  animationDuration: 900,
  animationIterationCount: 'infinite',
  animationDirection: 'alternate',
  animationTimingFunction: 'ease-in-out',
} as const;

/**
 * Two cards of 50% fill a pair, their padding included.
 */
const styleSheet = createStyleSheet(({ colors }) => ({
  skeleton: { flexGrow: 1, width: '100%', padding: 4, backgroundColor: colors.loading, overflow: 'hidden' },
  shape: { width: '100%', flexDirection: 'row', flexWrap: 'wrap' },
  tiles: {
    width: '100%',
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    marginTop: 8,
  },
  pair: { width: '100%', flexDirection: 'row' },
  card: { width: '50%', padding: 8 },
}));
