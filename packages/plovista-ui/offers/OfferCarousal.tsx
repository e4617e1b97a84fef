/*
 * Draws a coloured band with a title and a row of offer cards that scrolls sideways. The offers
 * are a fixed list in this module; the attributes set just the title and the two colours. Each
 * card pairs an OfferTicketStub with the offer's text. The band's colour goes to the Layout and
 * also to the stub, which paints it beneath its notched head, so the notches look cut through to
 * the band.
 */
import { useIsRightToLeft } from '@plovista/platform/textDirection';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { Layout } from '../layout/Layout';
import { ThemeText } from '../text/ThemeText';
import { OfferTicketStub } from './OfferTicketStub';

/**
 * Each text is also the React key of its card, so no two may be equal.
 */
const offers = [
  'EXTRA 100 off above Rs 2000. Use code SAVE100.',
  'EXTRA 250 off above Rs 4000. Use code SAVE250',
  'Extra 10% off upto Rs. 500 with ICICI Credit Cards',
];

export interface OfferCarousalAttributes {
  title?: string;
  backgroundColor?: string;
  /** The colour of the ticket stubs. */
  headColor?: string;
}

/** A band of offers that scrolls sideways. */
export function OfferCarousal({ attributes = {} }: { attributes?: OfferCarousalAttributes }) {
  const { title = 'Offers', backgroundColor = '#f2ffc9', headColor = '#BCD85F' } = attributes;
  // A card takes 0.8 of the window: at a width of 400 it is 320 wide, which leaves part of the
  // next one in sight.
  const { width } = useWindowDimensions();
  const isMirrored = useIsRightToLeft();
  return (
    <Layout style={{ backgroundColor }}>
      <ThemeText size="md" fontFamily="medium" style={styles.title}>
        {title}
      </ThemeText>
      <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.band}>
        {offers.map((offer) => (
          <View key={offer} style={[styles.card, { width: width * 0.8 }]}>
            <OfferTicketStub
              backgroundColor={backgroundColor}
              headColor={headColor}
              isMirrored={isMirrored}
            />
            <ThemeText size="md" fontFamily="medium" numberOfLines={3} style={styles.offer}>
              {offer}
            </ThemeText>
          </View>
        ))}
      </ScrollView>
    </Layout>
  );
}

const styles = StyleSheet.create({
  title: { alignSelf: 'flex-start', padding: 12 },
  band: { gap: 12, paddingHorizontal: 12, paddingBottom: 18 },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    overflow: 'hidden',
    borderRadius: 12,
    backgroundColor: '#FFFFFF',
  },
  offer: { flexShrink: 1, marginHorizontal: 8 },
});
