import type { OnAction } from '@plovista/app/types';
import { openLink } from '@plovista/core/services/openLink';
import { HtmlView } from '@plovista/ui/base/html/HtmlView';
import { Platform, StyleSheet, View } from 'react-native';
import { CustomiserSheet } from '../../customiser/CustomiserSheet';
import type { CustomiserState } from '../../customiser/useCustomisation';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { type Garment, isReadyToWear } from '../garment';
import { HeaderRow } from './HeaderRow';

const { color, font, spacing } = HvnStyleTokens;

const keepsDesign = Platform.OS === 'ios';

const notInPairs = ['Shirt', 'T-Shirts', 'Jackets'];

/** Whether a shopper can say how the garment is to look. */
export function hasDesign(garment: Garment): boolean {
  const { productType = '', tags = [] } = garment;
  if (productType === 'Shirt') return tags.includes('Product Type_Customisable');
  return !isReadyToWear(garment) && !['Bundi', 'T-Shirts', 'Jackets'].includes(productType);
}

interface DesignPanelProps {
  garment: Garment;
  sheet: CustomiserState;
  selectedSize?: string | null;
  isInStock: boolean;
  onAction?: OnAction;
}

/** What can be chosen of a garment's design, and the way to the page where one does. */
export function DesignPanel({ garment, sheet, selectedSize, isInStock, onAction }: DesignPanelProps) {
  const { productType = '', custom_featured_customisations: featured } = garment;
  const edit = () => {
    if (selectedSize) return sheet.open();
    const params = { type: 'success', title: 'Please Select Size First' };
    return void onAction?.({ action: 'SHOW_MESSAGE', params });
  };
  return (
    <View style={styles.panel}>
      <HeaderRow
        title={notInPairs.includes(productType) ? 'Design Details' : 'Customise your pair'}
        link="EDIT DESIGN"
        onPress={edit}
        isDisabled={!isInStock}
      />
      {featured?.value && (
        <HtmlView
          html={featured.value}
          faces={{ regular: font.family.regular, bold: font.family.bold }}
          onLinkPress={openLink}
        />
      )}
      {(keepsDesign || sheet.visible || sheet.isUnbought) && (
        <CustomiserSheet
          visible={sheet.visible}
          close={sheet.close}
          isKept
          uri={sheet.bookingUrl}
          onMessage={sheet.onMessage}
          loadingConfig={{ type: 'picario', productType }}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { paddingTop: spacing.nano, borderTopWidth: 1, borderColor: color.border1 },
});
