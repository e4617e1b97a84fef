import type { OnAction } from '@plovista/app/types';
import { useSingleRun } from '@plovista/core/state/useSingleRun';
import { changeBag } from '@plovista/shopify/actions/cart/changeBag';
import { getCart } from '@plovista/shopify/data/cart/stored/storedCart';
import type { ShopifyCartLine } from '@plovista/shopify/data/client/documents/types';
import type { AttributeInput } from '@shopify/hydrogen-react/storefront-api-types';
import { useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { designView, getBookingUrl, getDesignUrl } from '../../customiser/bookingUrl';
import { CustomisationList } from '../../customiser/CustomisationList';
import { CustomiserSheet } from '../../customiser/CustomiserSheet';
import { parseCustomisations } from '../../customiser/customisations';
import { type CustomiserEvent, readCustomiserMessage } from '../../customiser/customiserMessage';
import { findEmptyFields, getProductProperties } from '../../customiser/properties';
import { getProductWebUrl } from '../../retailer/getProductWebUrl';
import { usePluginSettings } from '../../retailer/usePluginSettings';
import { HvnButton } from '../../ui/HvnButton';
import { AddedToBagModal } from '../AddedToBagModal';
import { attributeOf } from '../rules/lineAttributes';
import { isDone } from '../useAddGarment';
import { buildEditLineAttributes } from './buildEditLineAttributes';
import { DetailsCard } from './DetailsCard';

interface EditSheetProps {
  /** The line in the bag. */
  blockData: ShopifyCartLine;
  title: string;
  salePrice: string;
  featureImg?: string;
  container?: StyleProp<ViewStyle>;
  onAction?: OnAction;
  onClose: () => void;
}

/** The customiser page for a garment in the bag. One that nobody has designed yet is no line to the page. */
function getEditCustomisationUrl(
  { id, attributes, merchandise }: ShopifyCartLine,
  theme_id: unknown,
): string {
  const { onlineStoreUrl, handle, productType } = merchandise.product;
  const page = { onlineStoreUrl, fallbackUrl: getProductWebUrl(handle), theme_id, productType };
  return attributeOf(attributes, '_customized_attributes')
    ? getDesignUrl({ ...page, checkoutId: getCart()?.id, lineItemId: id })
    : getBookingUrl({ ...page, bookingUrlView: designView(productType) });
}

/** How a garment in the bag was designed, and the way to design it anew. */
export function CartLineCustomisationSheet(props: EditSheetProps) {
  const { blockData: line, title, salePrice, featureImg, container, onAction, onClose } = props;
  const { pdp_webview_theme_id: themeId } = usePluginSettings();
  const [address, setAddress] = useState('');
  const [isOpen, setOpen] = useState(false);
  const [isUpdated, setUpdated] = useState(false);
  const [isBusy, runAlone] = useSingleRun();

  const { attributes, merchandise: variant } = line;
  const { product } = variant;
  const design = attributeOf(attributes, '_customized_attributes');

  const update = async (data: unknown) => {
    // A page that tells nothing changes nothing.
    if (Object.keys(getProductProperties(data)).length + findEmptyFields(data).length === 0) return;
    const params = {
      lineItemId: line.id,
      product,
      // With its id, the line would go back to the size that it had when the sheet was opened.
      variant: { ...variant, id: undefined },
      keepsQuantity: true,
      updateCartPageStateRequired: true,
      editAttributes: (own: AttributeInput[]) => buildEditLineAttributes(own, data, product),
    };
    setUpdated(isDone(await changeBag({ action: 'UPDATE_CART_V2', params }, { onAction })));
  };

  const onMessage = (event: CustomiserEvent) => {
    const message = readCustomiserMessage(event);
    if (message?.action !== 'ADD_TO_CART' && message?.action !== 'CLOSE_MODAL') return;
    setOpen(false);
    if (message.action === 'ADD_TO_CART') void runAlone(() => update(message.params.data));
  };

  const open = () => {
    setAddress(getEditCustomisationUrl(line, themeId));
    setOpen(true);
  };

  return (
    <>
      <DetailsCard
        heading="Customisations"
        title={title}
        featureImg={featureImg}
        container={container}
        onClose={onClose}
        footer={
          <HvnButton
            title={design ? 'EDIT CUSTOMISATIONS' : 'ADD CUSTOMISATIONS'}
            onPress={open}
            loading={isBusy}
            disabled={isBusy}
          />
        }
      >
        <CustomisationList entries={parseCustomisations(design)} />
      </DetailsCard>
      <CustomiserSheet
        visible={isOpen}
        close={() => setOpen(false)}
        isKept
        uri={address}
        onMessage={onMessage}
        loadingConfig={{ type: 'picario', productType: product.productType }}
      />
      <AddedToBagModal
        showModal={isUpdated}
        hideModal={onClose}
        onAction={async () => {
          onClose();
          return undefined;
        }}
        attributes={{ title, salePrice, featureImage: featureImg }}
        updateModal
      />
    </>
  );
}
