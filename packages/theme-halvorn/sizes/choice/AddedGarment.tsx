import type { OnAction } from '@plovista/app/types';
import type { ProductEdge } from '@plovista/shopify/data/catalogue/productRecord';
import { AddedToBagModal, type AddedToBagModalProps } from '../../bag/AddedToBagModal';
import type { CustomiserState } from '../../customiser/useCustomisation';

interface AddedGarmentProps {
  sheet: CustomiserState;
  product: ProductEdge;
  attributes: AddedToBagModalProps['attributes'];
  onAction?: OnAction;
  /** Called when the message is closed. */
  onDone?: () => void;
}

/** Tells that a garment went from a customiser page into the bag. */
export function AddedGarment({ sheet, product, attributes, onAction, onDone }: AddedGarmentProps) {
  const { successCartModal, closeSuccessCartModal, isCartUpdated } = sheet;
  const close = () => {
    closeSuccessCartModal();
    onDone?.();
  };
  return (
    <AddedToBagModal
      showModal={successCartModal}
      hideModal={close}
      product={product}
      attributes={attributes}
      updateModal={isCartUpdated}
      onAction={async (action) => {
        close();
        return onAction?.(action);
      }}
    />
  );
}
