import type { ProductCardProps } from '@plovista/core-theme/productCard/cardProps';
import { usePvThemeState } from '@plovista/ui/base/theme/PvThemeProvider';
import merge from 'lodash/merge';
import { type Look, useTextLooks } from '../../theme/useTextLooks';

type CardStyles = ProductCardProps['attributes']['__plovistaCustomStyles'];

const note: Look = ['highlighter2'];
const notes = { new_product_text: note, last_few_remaining_text: note, out_of_stock_text: note };
const small: Look = ['bodySubText'];

const designs: Record<'floating' | 'slots', Record<string, Look>> = {
  floating: notes,
  slots: { ...notes, product_title: small, sale_price: small },
};

/** This kit's type for a card that newer lists share, below what the page has for it. */
export function useCardStyles(design: keyof typeof designs, custom?: CardStyles) {
  const { color } = usePvThemeState();
  const looks = useTextLooks(designs[design]);
  return merge({ ...looks, sale_badge: { backgroundColor: color.success } }, custom);
}
