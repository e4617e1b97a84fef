/*
 * Puts one section of a product's page into an accordion and picks its body from the props it was
 * given. The props of the other kinds are taken out by name, and what remains counts as garment
 * details. The kinds are tried in a fixed order and the first with something to show wins, so a
 * caller passes only one.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { HvnAccordion } from '../../ui/HvnAccordion';
import { HvnText } from '../../ui/HvnText';
import { DetailsHtml } from './DetailsHtml';
import { type FabricDetails, FabricSection } from './FabricSection';
import { ProductMetaField } from './ProductMetaField';
import { ReturnRules } from './ReturnRules';

interface GarmentDetails {
  html?: string;
  sizeFitDescription?: string;
  productTypeValue?: string;
  fit?: string;
}

interface ProductDetailsAccordionProps extends GarmentDetails {
  title: string;
  isOpened?: boolean;
  isMetaData?: FabricDetails;
  deliveryTimeline?: ReactNode;
  /** Lists what the shop takes back and changes. */
  returnPolicy?: boolean;
}

const GarmentSection = ({ html, sizeFitDescription, productTypeValue, fit }: GarmentDetails) => (
  <>
    {html ? <DetailsHtml html={html} /> : null}
    <ProductMetaField label="Fit" value={fit} />
    <ProductMetaField label="Product Type" value={productTypeValue} />
    <ProductMetaField label="" value={sizeFitDescription} />
  </>
);

/** A section of a product's page that unfolds. It has one kind of content. */
export function ProductDetailsAccordion({
  title,
  isOpened = false,
  isMetaData,
  deliveryTimeline,
  returnPolicy,
  ...garment
}: ProductDetailsAccordionProps) {
  // A new prop that is not taken out by name above lands in `garment`, and any truthy value there
  // makes GarmentSection win over the other kinds.
  const content = () => {
    // Empty strings count as nothing. With `html` as '' and no other kind, the body is null while
    // the accordion still shows its title.
    if (Object.values(garment).some(Boolean)) return <GarmentSection {...garment} />;
    if (isMetaData) return <FabricSection {...isMetaData} />;
    if (deliveryTimeline) return <HvnText color="lightText">{deliveryTimeline}</HvnText>;
    return returnPolicy ? <ReturnRules /> : null;
  };
  return (
    <HvnAccordion
      attributes={{
        title,
        initiallyExpanded: isOpened,
        data: <View style={styles.content}>{content()}</View>,
      }}
    />
  );
}

const styles = StyleSheet.create({
  content: { gap: HvnStyleTokens.spacing.small, paddingBottom: HvnStyleTokens.spacing.nano },
});
