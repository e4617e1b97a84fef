/*
 * Draws one coloured panel of two text blocks, each followed by a square picture when the settings
 * have an address for it. The component holds no state, and its only way out is the store button,
 * which receives `onAction` unchanged.
 */
import type { BlockViewProps } from '@plovista/app/types';
import { StyleSheet, View } from 'react-native';
import { mediaOf } from '../../settings';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { HvnText } from '../../ui/HvnText';
import { FindStoreButton } from '../FindStoreButton';
import { Headline, Muted, Paragraph } from '../texts';
import { SquarePicture } from './SquarePicture';

const { color, spacing } = HvnStyleTokens;

/** What one fabric can become, and where a shopper feels it. */
export function GentlemanFabrics({ onAction }: Pick<BlockViewProps, 'onAction'>) {
  // Only the address is taken, because `SquarePicture` wants a plain string. Whether there is one
  // decides what is drawn below.
  const fabric = mediaOf('gentleman_cut_fabric_image').url;
  const store = mediaOf('gentleman_cut_store_image').url;
  // The two missing pictures are treated differently. Without the first, the text blocks meet with
  // 48 of padding each, 96 in all. Without the second, an empty view of 80 keeps some of the
  // panel's colour below the button.
  return (
    <View style={styles.panel}>
      <View style={styles.words}>
        <Headline>
          {'One Fabric,\n'}
          <Muted>Endless</Muted>
          {' Possibilities.'}
        </Headline>
        <Paragraph>Choose among dozens of collars, cuffs and buttons.</Paragraph>
        <Paragraph>
          {'Then add a '}
          <HvnText face="medium">monogram,</HvnText>
          {' and the shirt is nobody’s but yours.'}
        </Paragraph>
      </View>
      {fabric ? <SquarePicture uri={fabric} /> : null}
      <View style={styles.words}>
        <Headline>
          {'At Our'}
          <Muted>{' Stores'}</Muted>
        </Headline>
        <Paragraph>
          Fabric has to be felt. You find the whole collection in our stores in 11 cities, with someone who
          knows it by heart.
        </Paragraph>
        <FindStoreButton onAction={onAction} containerStyle={styles.button} />
      </View>
      {store ? <SquarePicture uri={store} /> : <View style={styles.end} />}
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { marginTop: 40, backgroundColor: color.backgroundYellow },
  words: { gap: spacing.base, paddingVertical: 48, paddingHorizontal: spacing.md },
  button: { marginTop: spacing.small, marginHorizontal: 0 },
  end: { height: 80 },
});
