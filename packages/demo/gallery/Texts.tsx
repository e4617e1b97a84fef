/*
 * Renders a text for each of several ways to feed the two text components: plain children, an
 * array that mixes a string with a nested text, a string with tags in it, and a whole piece of
 * HTML. It takes no props and keeps no state.
 */
import { PlovistaText } from '@plovista/ui/base/text/PlovistaText';
import { ThemeText } from '@plovista/ui/text/ThemeText';
import { View } from 'react-native';

/**
 * A template literal, so the line breaks between its rows are part of the string that `html`
 * receives.
 */
const html = `<h2>Woven in Biella</h2><p>Two-ply <b>merino</b>, <i>dry to the touch</i>, and
<span style="color:#a0522d;font-family:fantasy">warm in March</span>. <a href="/collections/shirts">See the shirts</a>.</p>
<ul><li>Half-canvassed</li><li>Hand-sewn <s>plastic</s> horn buttons</li></ul>
<table><tr><th>Size</th><th>Chest</th></tr><tr><td>40</td><td>102 cm</td></tr></table><script>alert(1)</script>`;

/** The texts of both kits. */
export function Texts() {
  // JSX itself turns `&amp;` into "&" before the component gets its children. The nested text
  // needs its key because it stands in an array.
  return (
    <View style={{ padding: 16, gap: 10, backgroundColor: '#FFFFFF' }}>
      <ThemeText size="2xl" fontFamily="bold">
        Bold, in the step 2xl
      </ThemeText>
      <ThemeText size="lg" fontFamily="medium">
        Fish &amp; chips, decoded
      </ThemeText>
      <ThemeText>
        {[
          'You will receive a code on ',
          <ThemeText key="1" fontFamily="bold">
            +91 98200 12345
          </ThemeText>,
        ]}
      </ThemeText>
      <ThemeText striptags>{'A text <b>without</b> its tags'}</ThemeText>
      <PlovistaText category="h1Heading">A heading of the platform’s kit</PlovistaText>
      <PlovistaText status="success">Saved, in the colour of success</PlovistaText>
      <ThemeText html>{html}</ThemeText>
    </View>
  );
}
