/*
 * Draws what is known of a garment's cloth from one flat record of optional values. The weave's
 * own data goes first, and the plain weave name and the looked-up description fill in where its
 * title or description is missing. Rows without a value draw nothing, so the record may be filled
 * only in part. The mill's name and description share one View, which is there as soon as either
 * of them is.
 */
import { UrlImage } from '@plovista/ui/layout/UrlImage';
import { StyleSheet, View } from 'react-native';
import { hasWeaveCode } from '../../queries/weaveCode';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { HvnText } from '../../ui/HvnText';
import { ProductMetaField } from './ProductMetaField';

const { color, getFontSize, spacing } = HvnStyleTokens;

export interface FabricDetails {
  weaveData?: { title?: string; description?: string; image?: string };
  globalMetaComposition?: string;
  weightcategory?: { title: string; value: string };
  globalMetaWeave?: string;
  /** What the retailer's backend says of the weave. */
  weaveDescription?: string;
  millName?: string;
  millDescription?: string;
  washCareHtml?: string;
  stretch?: string;
}

/** What a garment is made of, who wove it, and how to keep it. */
export function FabricSection(fabric: FabricDetails) {
  const { weaveData, weightcategory, millName, millDescription } = fabric;
  // `??` gives way only to null and undefined, so an empty title here would hide the plain weave
  // name. fabricOf prevents that, as detail turns empty values into undefined.
  const title = weaveData?.title ?? fabric.globalMetaWeave;
  // Weaves without a code are looked up as another one.
  const found = hasWeaveCode(fabric.globalMetaWeave) ? fabric.weaveDescription : undefined;
  const description = weaveData?.description ?? found;
  return (
    <>
      {weaveData?.image ? <UrlImage uri={weaveData.image} resizeMode="cover" style={styles.picture} /> : null}
      {title ? <HvnText face="medium">{`Weave : ${title}`}</HvnText> : null}
      <Paragraph text={description} />
      <ProductMetaField label="Composition" value={fabric.globalMetaComposition} />
      <ProductMetaField label="Stretch" value={fabric.stretch} />
      <ProductMetaField label={weightcategory?.title ?? ''} value={weightcategory?.value} />
      {millName || millDescription ? (
        <View>
          <ProductMetaField label="Mill" value={millName} />
          <Paragraph text={millDescription} />
        </View>
      ) : null}
      <ProductMetaField label="Wash Care" data={fabric.washCareHtml} />
    </>
  );
}

/**
 * A const may stand below FabricSection because it is read only when that renders, after the whole
 * module has run.
 */
const Paragraph = ({ text }: { text?: string }) =>
  text ? (
    <HvnText color="lightText" style={styles.paragraph}>
      {text}
    </HvnText>
  ) : null;

const styles = StyleSheet.create({
  picture: {
    width: '100%',
    aspectRatio: 1.8,
    marginBottom: spacing.nano,
    borderRadius: spacing.small,
    backgroundColor: color.bgExLight,
  },
  paragraph: { lineHeight: getFontSize(21) },
});
