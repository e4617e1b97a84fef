import { blocks } from '@plovista/core/registries/blocks';
import type { BlockTable } from '@plovista/core/types';
import ChooseAddress from '@plovista/ui/address/ChooseAddress';
import { TouchableImage } from '@plovista/ui/base/images/TouchableImage';
import { Card } from '@plovista/ui/content/card/Card';
import { Divider } from '@plovista/ui/content/Divider';
import { ExpandableTextBlock } from '@plovista/ui/content/ExpandableTextBlock';
import { FeatureCard } from '@plovista/ui/content/FeatureCard';
import { Html } from '@plovista/ui/content/Html';
import { ImageBlock } from '@plovista/ui/content/ImageBlock';
import { RichText } from '@plovista/ui/content/RichText';
import { SkeletonLoading } from '@plovista/ui/content/SkeletonLoading';
import { SocialLinkBar } from '@plovista/ui/content/SocialLinkBar';
import { Spacer } from '@plovista/ui/content/Spacer';
import { TextBlock } from '@plovista/ui/content/TextBlock';
import { TextNotice } from '@plovista/ui/content/TextNotice';
import { UiText } from '@plovista/ui/content/UiText';
import { EmptyBlock } from '@plovista/ui/empty/EmptyBlock';
import { ActionButton } from '@plovista/ui/forms/ActionButton';
import { FloatingLabelInput } from '@plovista/ui/forms/FloatingLabelInput';
import { FormHiddenBlock } from '@plovista/ui/forms/FormHiddenBlock';
import { FormInputBlock } from '@plovista/ui/forms/FormInputBlock';
import { PhoneInputBlock } from '@plovista/ui/forms/PhoneInputBlock';
import { UiKitInput } from '@plovista/ui/forms/UiKitInput';
import { AppImageBlock } from '@plovista/ui/layout/AppImage';
import { ActionBar } from '@plovista/ui/rows/ActionBar';
import { BlockCard } from '@plovista/ui/rows/BlockCard';
import { LayoutIcon } from '@plovista/ui/rows/LayoutIcon';
import { TableCell } from '@plovista/ui/rows/TableCell';
import { TextList } from '@plovista/ui/rows/TextList';
import { BasicDetails } from '@plovista/ui/start/BasicDetails';
import { Onboarding } from '@plovista/ui/start/Onboarding';
import { SplashScreen } from '@plovista/ui/start/SplashScreen';
import { Accordion } from '@plovista/ui/structure/Accordion';
import { BlocksView } from '@plovista/ui/structure/BlocksView';
import { ColumContainer, ColumItem } from '@plovista/ui/structure/columns';
import { FloatingButton } from '@plovista/ui/structure/FloatingButton';
import { InAppPage } from '@plovista/ui/structure/InAppPage';
import { PageHead } from '@plovista/ui/structure/PageHead';
import { BasicTabs } from '@plovista/ui/tabs/BasicTabs';
import { TabBlock } from '@plovista/ui/tabs/TabBlock';
import { AutoHeightWebViewBlock } from '@plovista/ui/webview/AutoHeightWebViewBlock';
import { PlovistaWebView } from '@plovista/ui/webview/PlovistaWebView';
import { FrequentlyUsedFilters } from '../views/filters/FrequentlyUsedFilters';
import { QuickFilters } from '../views/filters/QuickFilters';
import { CounterBlock } from '../views/product/CounterBlock';
import { accountBlocks } from './account/accountBlocks';
import { addressBlocks } from './address/addressBlocks';
import { cartBlocks } from './cart/cartBlocks';
import { conditionBlocks } from './conditions/conditionBlocks';
import { filterBlocks } from './filters/filterBlocks';
import { OrderList } from './orders/OrderList';
import { PaymentWebView } from './paymentWebView/PaymentWebView';
import { productBlocks } from './products/productBlocks';
import { queryBlocks } from './queries/queryBlocks';
import { reviewBlocks } from './reviews/reviewBlocks';
import { searchBlocks } from './search/searchBlocks';
import { utilityBlocks } from './utility/utilityBlocks';
import { Wishlist } from './wishlist/Wishlist';

/** The block types of the shop. Themes and plug-ins that register one of these names later replace its view. */
export const commerceBlocks: BlockTable = {
  ...accountBlocks,
  ...addressBlocks,
  ...cartBlocks,
  ...conditionBlocks,
  ...filterBlocks,
  ...productBlocks,
  ...queryBlocks,
  ...reviewBlocks,
  ...searchBlocks,
  ...utilityBlocks,
  'core/column': () => ColumItem,
  'core/columns': () => ColumContainer,
  'plovista/ActionButton': () => ActionButton,
  'plovista/TouchableImage': () => TouchableImage,
  'plovista/accordion': () => Accordion,
  'plovista/action-button': () => ActionButton,
  'plovista/actionbar': () => ActionBar,
  'plovista/app-image': () => AppImageBlock,
  'plovista/auto-height-webview': () => AutoHeightWebViewBlock,
  'plovista/basic-details': () => BasicDetails,
  'plovista/basic-tabs': () => BasicTabs,
  'plovista/block-card': () => BlockCard,
  'plovista/blocksView': () => BlocksView,
  'plovista/button': () => ActionButton,
  'plovista/card': () => Card,
  'plovista/divider': () => Divider,
  'plovista/expandable-text-block': () => ExpandableTextBlock,
  'plovista/feature-card': () => FeatureCard,
  'plovista/floating-button': () => FloatingButton,
  'plovista/floating-label-input': () => FloatingLabelInput,
  'plovista/form-input': () => FormInputBlock,
  'plovista/form-input-hidden': () => FormHiddenBlock,
  'plovista/frequently-used-filters': () => FrequentlyUsedFilters,
  'plovista/html': () => Html,
  'plovista/image': () => ImageBlock,
  'plovista/in-app-page': () => InAppPage,
  'plovista/input': () => UiKitInput,
  'plovista/layout-icon': () => LayoutIcon,
  'plovista/list': () => TextList,
  'plovista/menu-item': () => ActionBar,
  'plovista/onboarding': () => Onboarding,
  'plovista/page-head': () => PageHead,
  'plovista/phone-input': () => PhoneInputBlock,
  'plovista/product-counter': () => CounterBlock,
  'plovista/quick-filters': () => QuickFilters,
  'plovista/rich-text': () => RichText,
  'plovista/shopify-payment-webview': () => PaymentWebView,
  'plovista/shopify-wishlist': () => Wishlist,
  'plovista/skeleton-placeholder': () => SkeletonLoading,
  'plovista/social-link-bar': () => SocialLinkBar,
  'plovista/spacer': () => Spacer,
  'plovista/splashScreen': () => SplashScreen,
  'plovista/tab-block': () => TabBlock,
  'plovista/table-cell': () => TableCell,
  'plovista/text': () => UiText,
  'plovista/text-block': () => TextBlock,
  'plovista/text-notice': () => TextNotice,
  'plovista/toolbar-icon': () => LayoutIcon,
  'plovista/webview': () => PlovistaWebView,
  'shopify/address-chooser-modal': () => ChooseAddress,
  'shopify/empty-block': () => EmptyBlock,
  'shopify/order-list': () => OrderList,
};

export const registerCommerceBlocks = (): void => blocks.registerBlocks(commerceBlocks);
