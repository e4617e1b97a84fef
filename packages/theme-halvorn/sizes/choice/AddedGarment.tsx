import type { OnAction } from '@plovista/app/types';
import type { ProductEdge } from '@plovista/shopify/data/catalogue/productRecord';
import { AddedToBagModal, type AddedToBagModalProps } from '../../bag/AddedToBagModal';
import type { CustomiserState } from '../../customiser/useCustomisation';

interface AddedGarmentProps {
  sheet: CustomiserState;
  product: ProductEdge;
  attributes: AddedToBagModalProps['attributes'];
  onAction?: OnAction;
}

/** Tells that a garment went from a customiser page into the bag. */
export function AddedGarment({ sheet, product, attributes, onAction }: AddedGarmentProps) {
  const { successCartModal, closeSuccessCartModal, isCartUpdated } = sheet;
  return (
    <AddedToBagModal
      showModal={successCartModal}
      hideModal={closeSuccessCartModal}
      product={product}
      attributes={attributes}
      updateModal={isCartUpdated}
      onAction={async (action) => {
        closeSuccessCartModal();
        return onAction?.(action);
      }}
    />
  );
}
