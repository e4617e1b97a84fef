import { PlovistaText } from '@plovista/ui/base/text/PlovistaText';
import { StyleSheet, View } from 'react-native';
import { Radio, type RadioItem, type RadioProps } from './Radio';

export interface VariationListingProps<Value> extends Pick<RadioProps<Value>, 'onPress'> {
  variationTitle?: string;
  /** A hint below the title. */
  varaitionHelper?: string;
  variation_list: RadioItem<Value>[];
}

/** The variants of a product, one of which is chosen. */
export const VariationListing = <Value,>({
  variationTitle,
  varaitionHelper,
  variation_list,
  onPress,
}: VariationListingProps<Value>) => (
  <View style={styles.block}>
    {variationTitle ? (
      <View style={styles.block}>
        <PlovistaText category="bodyParagraphBold" status="demiDark">
          {variationTitle}
        </PlovistaText>
        {varaitionHelper ? (
          <PlovistaText category="highlighter2" status="grey">
            {varaitionHelper}
          </PlovistaText>
        ) : null}
      </View>
    ) : null}
    <Radio radio_items={variation_list} onPress={onPress} />
  </View>
);

const styles = StyleSheet.create({ block: { marginBottom: 12 } });
