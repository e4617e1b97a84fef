import type { FilterGroup } from '@plovista/shopify/hooks/filters/types';
import { choiceState } from '@plovista/ui/selection/choiceState';
import { useWindowDimensions, View } from 'react-native';
import { SaleChip } from './SaleChip';
import { useProductTypes } from './useProductTypes';

interface ProductTypeChipProps {
  /** The group that tells what is made to order from what is in stock. */
  productTypeFilters?: FilterGroup;
}

/** The two chips keep their places in the row when the list offers only one of them, or none. */
function Spacer() {
  const { width } = useWindowDimensions();
  return <View style={{ width: width / 4 }} />;
}

const textColor = (isOn: boolean) => (isOn ? 'darkOrange' : '#5B5B5BCC');

export function CustomMadeChip({ productTypeFilters }: ProductTypeChipProps) {
  const { custom, ready } = useProductTypes(productTypeFilters);
  if (!custom.isOffered) return ready.isOffered ? null : <Spacer />;
  return (
    <SaleChip
      title="CUSTOM"
      titleColor={textColor(custom.isOn)}
      isMarked={custom.isOn}
      {...choiceState(custom.isOn)}
      onPress={custom.press}
    />
  );
}

export function ReadyToWearChip({ productTypeFilters }: ProductTypeChipProps) {
  const { custom, ready } = useProductTypes(productTypeFilters);
  if (!ready.isOffered) return <Spacer />;
  return (
    <SaleChip
      title="READY TO WEAR"
      titleColor={textColor(ready.isOn)}
      isMarked={ready.isOn}
      {...choiceState(ready.isOn)}
      onPress={ready.press}
    >
      {!custom.isOffered && <Spacer />}
    </SaleChip>
  );
}
