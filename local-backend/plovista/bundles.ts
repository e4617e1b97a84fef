import { sign } from './signing';

/**
 * Code that the app downloads, and runs because it is signed: the body of a function of `require` and `exports`.
 * `Fitting` is a component with properties of its own, `Block` one that acts as the view of a block.
 */
const fitting = `
const React = require('react');
const { Pressable, Text, View } = require('react-native');

const box = { marginHorizontal: 24, padding: 20, backgroundColor: '#1C2130' };
const light = { color: '#F6F1E7', fontSize: 16 };

exports.Fitting = function Fitting({ title }) {
  const [done, setDone] = React.useState(1);
  return React.createElement(
    Pressable,
    { style: box, accessibilityRole: 'button', onPress: () => setDone(done + 1) },
    React.createElement(Text, { style: light }, title + ' ' + done),
  );
};

exports.Block = function Block({ attributes, onAction }) {
  const press = () => onAction(attributes.plovistaAction);
  return React.createElement(
    View,
    { style: box },
    React.createElement(Text, { style: light }, attributes.text),
    React.createElement(
      Pressable,
      { accessibilityRole: 'button', onPress: press, style: { paddingTop: 16 } },
      React.createElement(Text, { style: { ...light, textDecorationLine: 'underline' } }, attributes.label),
    ),
  );
};
`;

/**
 * Runs at each start, before the plug-ins: it brings a swipe page, which shows one cloth at a time. The first cloth comes
 * with the action that opens the page, the others from the data source "demo-cloths".
 */
const clothSwiper = `
const React = require('react');
const { Image, Text, View } = require('react-native');

function Cloth({ route, currentItem }) {
  const cloth = currentItem || route.params.action.params.cloth;
  return React.createElement(
    View,
    { style: { flex: 1, backgroundColor: '#F6F1E7' } },
    React.createElement(Image, { source: { uri: cloth.image.url }, style: { height: 420 } }),
    React.createElement(Text, { style: { fontSize: 28, fontWeight: '700', margin: 24, marginBottom: 8 } }, cloth.name),
    React.createElement(Text, { style: { fontSize: 16, lineHeight: 24, marginHorizontal: 24 } }, cloth.text),
  );
}

___plovista.customPages.registerPage({
  type: 'swipe-navigation',
  name: 'cloths',
  page: {
    getDataSourceConfig: () => ({ source: 'demo-cloths', pageInfoExtractor: () => ({ hasNextPage: false }) }),
    renderInitialItem: Cloth,
  },
});
`;

export const bundles: Record<string, string> = { 'fitting.js': fitting, 'cloth-swiper.js': clothSwiper };

/** Where a bundle lies, and the signature without which the app does not run it. */
export const bundleAt = (origin: string, name: string) => ({
  url: `${origin}/plovista/bundles/${name}`,
  signature: sign(bundles[name] ?? ''),
});
