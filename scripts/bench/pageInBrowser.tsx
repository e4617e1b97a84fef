import { firstBlocks } from '@plovista/app/page/BlockList';
import { BlocksView } from '@plovista/app/page/BlocksView';
import { AnimatedValueProvider } from '@plovista/app/page/scrollValue';
import type { BlockViewProps } from '@plovista/app/types';
import { blocks as blockTypes, syncBlockStore } from '@plovista/core/registries/blocks';
import { AppStateProvider, createAppStateStore } from '@plovista/core/state/appState';
import { createPageStateStore, PageStateProvider, pageStateApi } from '@plovista/core/state/pageState';
import { parse } from '@plovista/core/template/parse';
import type { ActionRecord, BlockRecord, InAppPageRecord } from '@plovista/core/types';
import type { ReactNode } from 'react';
import { flushSync } from 'react-dom';
import { createRoot } from 'react-dom/client';
import { FlatList, Image, Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';

const count = 60;
const pageId = 'bench';
const picture = 'data:image/gif;base64,R0lGODlhAQABAAAAACwAAAAAAQABAAA=';

const shopData = {
  shop: 'Halvorn',
  products: Array.from({ length: count }, (_, index) => ({
    title: `Linen shirt ${index}`,
    price: 40 + index,
    isNew: index % 3 === 0,
  })),
};

interface CardProps {
  title: string;
  subtitle: string;
  price: string;
  badge: string;
  color: string;
  onPress?: () => void;
}

/** What both screens draw sixty times. */
function Card({ title, subtitle, price, badge, color, onPress }: CardProps) {
  return (
    <Pressable accessibilityRole="button" onPress={onPress} style={styles.card}>
      <Image source={{ uri: picture }} style={styles.image} />
      <View style={styles.texts}>
        <Text style={[styles.title, { color }]}>{title}</Text>
        <Text style={styles.subtitle}>{subtitle}</Text>
        <Text style={styles.price}>{price}</Text>
        {badge ? <Text style={styles.badge}>{badge}</Text> : null}
      </View>
    </Pressable>
  );
}

/** How often each block was drawn. */
const draws = new Map<string, number>();

function CardBlock({
  attributes,
  clientId = '',
  onAction,
}: BlockViewProps<CardProps & { plovistaAction?: ActionRecord }>) {
  'use no memo';
  draws.set(clientId, (draws.get(clientId) ?? 0) + 1);
  const { title, subtitle, price, badge, color, plovistaAction } = attributes;
  return (
    <Card
      title={title}
      subtitle={subtitle}
      price={price}
      badge={badge}
      color={color}
      onPress={() => plovistaAction && onAction?.(plovistaAction)}
    />
  );
}

blockTypes.registerBlockType({ name: 'bench/card', View: CardBlock });
syncBlockStore();

const cardBlock = (index: number): BlockRecord => ({
  name: 'bench/card',
  clientId: `card-${index}`,
  attributes: {
    title: `{{blockItem.products[${index}].title}}`,
    subtitle: 'By {{blockData.shop}}',
    price: `{{blockItem.products[${index}].price}} EUR`,
    badge: `{{blockItem.products[${index}].isNew ? "New" : ""}}`,
    // The first block names another page variable than the rest.
    color: index === 0 ? '{{pageState.highlight || "#1B1B1B"}}' : '{{pageState.textColor || "#1B1B1B"}}',
    __display: true,
    plovistaAction: { action: 'OPEN_PRODUCT', params: { title: `{{blockItem.products[${index}].title}}` } },
  },
});

const blocks = Array.from({ length: count }, (_, index) => cardBlock(index));
const page = (attributes: object): InAppPageRecord => ({
  id: pageId,
  clientId: pageId,
  blocks,
  attributes: { ...attributes },
});
const fill = { rootContainerStyle: { flex: 1 }, contentContainerStyle: { flex: 1 } };
const scrollPage = page({ renderType: 'normal', renderInScroll: true, ...fill });
const listPage = page(fill);

function Screen({ inAppPage }: { inAppPage: InAppPageRecord }) {
  return (
    <AppStateProvider createStore={createAppStateStore()}>
      <PageStateProvider
        createStore={() => {
          const store = createPageStateStore({ pageId })();
          store.getState().setBlockData(shopData);
          return store;
        }}
      >
        <AnimatedValueProvider>
          <BlocksView inAppPage={inAppPage} onAction={async () => {}} />
        </AnimatedValueProvider>
      </PageStateProvider>
    </AppStateProvider>
  );
}

type Product = (typeof shopData.products)[number];

const handwrittenCard = (product: Product) => (
  <Card
    key={product.title}
    title={product.title}
    subtitle={`By ${shopData.shop}`}
    price={`${product.price} EUR`}
    badge={product.isNew ? 'New' : ''}
    color="#1B1B1B"
    onPress={() => {}}
  />
);

function HandwrittenScroll({ products }: { products: Product[] }) {
  return <ScrollView>{products.map(handwrittenCard)}</ScrollView>;
}

function HandwrittenList({ products }: { products: Product[] }) {
  return (
    <FlatList
      data={products}
      initialNumToRender={firstBlocks}
      renderItem={({ item }) => handwrittenCard(item)}
    />
  );
}

const styles = StyleSheet.create({
  card: { flexDirection: 'row', padding: 12 },
  image: { width: 72, height: 96, borderRadius: 8 },
  texts: { flex: 1, marginLeft: 12 },
  title: { fontSize: 16, fontWeight: 'bold' },
  subtitle: { fontSize: 13 },
  price: { fontSize: 15 },
  badge: { fontSize: 12 },
});

/** Draws a screen anew and gives the milliseconds until the browser has laid it out. */
function draw(screen: ReactNode): number {
  const place = document.createElement('div');
  place.style.cssText = 'display:flex;flex-direction:column;height:844px;width:390px';
  document.body.append(place);
  const root = createRoot(place);
  const { startTime } = performance.mark('bench began');
  flushSync(() => root.render(screen));
  place.getBoundingClientRect();
  const time = performance.mark('bench seen').startTime - startTime;
  root.unmount();
  place.remove();
  return time;
}

const median = (values: number[]) => values.sort((a, b) => a - b)[values.length >> 1] ?? 0;

/** Both screens with only so many of their cards. */
function screensOf(cards: number) {
  const products = shopData.products.slice(0, cards);
  const shortened = (whole: InAppPageRecord) => (
    <Screen inAppPage={{ ...whole, blocks: blocks.slice(0, cards) }} />
  );
  return {
    'in a scroll view': {
      engine: shortened(scrollPage),
      handwritten: <HandwrittenScroll products={products} />,
    },
    'as a list': { engine: shortened(listPage), handwritten: <HandwrittenList products={products} /> },
  };
}
const screens = screensOf(count);

export type ScreenName = keyof typeof screens;
export type Maker = 'engine' | 'handwritten';

/** Takes turns, so that whatever slows the machine down meets both. */
function compare({ engine, handwritten }: Record<Maker, ReactNode>, rounds = 60): Record<Maker, number> {
  for (let round = 0; round < 15; round++) {
    draw(engine);
    draw(handwritten);
  }
  const times = Array.from({ length: rounds }, () => [draw(engine), draw(handwritten)] as const);
  return { engine: median(times.map(([time]) => time)), handwritten: median(times.map(([, time]) => time)) };
}

/** The milliseconds that the templates of all blocks take. */
function evaluateTemplates(): number {
  const data = { blockItem: shopData, blockData: shopData, pageState: {} };
  const evaluate = (rounds: number) => {
    const start = performance.now();
    for (let round = 0; round < rounds; round++)
      for (const { attributes } of blocks) parse({ template: attributes, data });
    return (performance.now() - start) / rounds;
  };
  evaluate(200);
  return evaluate(1000);
}

/** Changes one page variable and gives the blocks that were drawn for it. */
function redrawn(): string[] {
  const place = document.createElement('div');
  document.body.append(place);
  const root = createRoot(place);
  flushSync(() => root.render(<Screen inAppPage={scrollPage} />));
  draws.clear();
  flushSync(() => pageStateApi(pageId)?.getState().setPageStateVar('highlight', '#FF3524'));
  root.unmount();
  place.remove();
  return [...draws.keys()];
}

const bench = {
  /** The first draw of a page in an app that has started: its code is loaded, but nothing of the page is known. */
  first(name: ScreenName, maker: Maker) {
    const small = screensOf(1)[name];
    draw(small.engine);
    draw(small.handwritten);
    return draw(screens[name][maker]);
  },
  again: (name: ScreenName) => compare(screens[name]),
  evaluateTemplates,
  redrawn,
};

export type Bench = typeof bench;

Object.assign(globalThis, { bench });
