import { Icon } from '@plovista/app/ui/Icon';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { ThemeText } from '../../text/ThemeText';
import { PressFrame } from '../../touchable/PressFrame';
import type { KitViewProps, TextLooks } from '../../types';
import { CardImage } from './CardImage';
import { CardTexts } from './CardTexts';
import type { CardAttributes, CardTextName } from './cardAttributes';

export interface CardProps extends KitViewProps<CardAttributes> {
  children?: ReactNode;
  /** Colours in place of the usual ones, that of the message as six hexadecimal digits. */
  colors?: { frame?: string; message?: string };
  looks?: TextLooks<CardTextName>;
}

const besideImage = new Set(['type-1', 'type-2', 'review']);

/** A product, an article or a review: a picture, and what there is to say about it. */
export function Card({ attributes, onAction, onPress, children, colors = {}, looks = {} }: CardProps) {
  const { type = '', postBlock, reverse, message } = attributes;
  const isRow = besideImage.has(type);
  const isMirrored = Boolean(postBlock && reverse);
  const { frame: borderColor = '#E9EDF1', message: messageColor = '#1B1B1B' } = colors;
  const image = <CardImage key="image" {...attributes} letterStyle={looks.letter} />;
  const texts = (
    <View
      key="texts"
      style={[isRow ? styles.beside : styles.below, isRow && styles.fill, isMirrored && styles.mirrored]}
    >
      <CardTexts attributes={attributes} looks={looks} />
    </View>
  );
  return (
    <PressFrame
      attributes={attributes}
      onAction={onAction}
      onPress={onPress}
      style={[styles.card, { borderColor }, type === 'review' ? styles.review : styles.framed]}
    >
      <View style={isRow && styles.row}>{isMirrored ? [texts, image] : [image, texts]}</View>
      {message?.title ? (
        <View style={styles.message}>
          <View style={[styles.disc, { backgroundColor: `${messageColor}40` }]}>
            <Icon name="info" size={18} color={messageColor} />
          </View>
          <ThemeText size="sm" style={styles.fill}>
            {message.title}
          </ThemeText>
        </View>
      ) : null}
      {children ? <View style={styles.children}>{children}</View> : null}
    </PressFrame>
  );
}

const styles = StyleSheet.create({
  card: { marginBottom: 4, borderRadius: 4, backgroundColor: '#FFFFFF' },
  framed: { borderWidth: 1 },
  review: { borderBottomWidth: 1 },
  row: { flexDirection: 'row', padding: 6 },
  beside: { paddingHorizontal: 12 },
  below: { padding: 12 },
  mirrored: { paddingHorizontal: 4, marginEnd: 4 },
  fill: { flex: 1 },
  message: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    marginHorizontal: 6,
    marginBottom: 6,
    padding: 6,
    backgroundColor: '#F5F5F5',
  },
  disc: { padding: 2, borderRadius: 11 },
  children: { paddingHorizontal: 6, paddingBottom: 6 },
});
