import { Icon } from '@plovista/app/ui/Icon';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { ThemeText } from '../../text/ThemeText';
import { PressFrame } from '../../touchable/PressFrame';
import type { KitViewProps } from '../../types';
import { CardImage } from './CardImage';
import { CardTexts } from './CardTexts';
import type { CardAttributes } from './cardAttributes';

interface CardProps extends KitViewProps<CardAttributes> {
  children?: ReactNode;
}

const besideImage = new Set(['type-1', 'type-2', 'review']);

/** A product, an article or a review: a picture, and what there is to say about it. */
export function Card({ attributes, onAction, onPress, children }: CardProps) {
  const { type = '', postBlock, reverse, message } = attributes;
  const isRow = besideImage.has(type);
  const isMirrored = Boolean(postBlock && reverse);
  const image = <CardImage key="image" {...attributes} />;
  const texts = (
    <View
      key="texts"
      style={[isRow ? styles.beside : styles.below, isRow && styles.fill, isMirrored && styles.mirrored]}
    >
      <CardTexts attributes={attributes} />
    </View>
  );
  return (
    <PressFrame
      attributes={attributes}
      onAction={onAction}
      onPress={onPress}
      style={[styles.card, type === 'review' ? styles.review : styles.framed]}
    >
      <View style={isRow && styles.row}>{isMirrored ? [texts, image] : [image, texts]}</View>
      {message?.title ? (
        <View style={styles.message}>
          <View style={styles.disc}>
            <Icon name="info" size={18} color="#1B1B1B" />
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
  card: { marginBottom: 4, borderColor: '#E9EDF1', borderRadius: 4, backgroundColor: '#FFFFFF' },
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
  disc: { padding: 2, borderRadius: 11, backgroundColor: '#1B1B1B40' },
  children: { paddingHorizontal: 6, paddingBottom: 6 },
});
