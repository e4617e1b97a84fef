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

export const bundles: Record<string, string> = { 'fitting.js': fitting };

/** Where a bundle lies, and the signature without which the app does not run it. */
export const bundleAt = (origin: string, name: string) => ({
  url: `${origin}/plovista/bundles/${name}`,
  signature: sign(bundles[name] ?? ''),
});
