import { blocks } from '@plovista/core/registries/blocks';
import type { BlockView } from '@plovista/core/types';
import { BuyBar } from './BuyBar';
import { CodeField } from './CodeField';
import { FilterBar } from './FilterBar';
import { ForgotPasswordForm } from './ForgotPasswordForm';
import { galleryBlocks } from './gallery';
import { LoginForm } from './LoginForm';
import { OrderDetail } from './OrderDetail';
import { OrderList } from './OrderList';
import { registerOneTimeCodes } from './oneTimeCodes';
import { PasswordForm } from './PasswordForm';
import { PhoneLogin } from './PhoneLogin';
import { ProductFacts } from './ProductFacts';
import { ProductGrid } from './ProductGrid';
import { ProductOptions } from './ProductOptions';
import { ProductPictures } from './ProductPictures';
import { ProductRow } from './ProductRow';
import { ProfileForm } from './ProfileForm';
import { registerDemoPageLinks } from './pageLinks';
import { RegisterForm } from './RegisterForm';
import { ResetPasswordForm } from './ResetPasswordForm';
import { SearchBox } from './SearchBox';
import { registerDemoSignIn } from './signIn';
import { WishList } from './WishList';

/** Small blocks around the hooks, which pages of the demo shop name. Builds for shoppers leave this folder out. */
const demoBlocks: Record<string, BlockView> = {
  ...galleryBlocks,
  'demo/search-box': SearchBox,
  'demo/filter-bar': FilterBar,
  'demo/product-grid': ProductGrid,
  'demo/wish-list': WishList,
  'demo/product-pictures': ProductPictures,
  'demo/product-facts': ProductFacts,
  'demo/product-options': ProductOptions,
  'demo/product-row': ProductRow,
  'demo/buy-bar': BuyBar,
  'demo/code-field': CodeField,
  'demo/login-form': LoginForm,
  'demo/phone-login': PhoneLogin,
  'demo/register-form': RegisterForm,
  'demo/forgot-password-form': ForgotPasswordForm,
  'demo/reset-password-form': ResetPasswordForm,
  'demo/profile-form': ProfileForm,
  'demo/password-form': PasswordForm,
  'demo/order-list': OrderList,
  'demo/order-detail': OrderDetail,
};

export function registerDemoBlocks(): void {
  registerOneTimeCodes();
  registerDemoSignIn();
  registerDemoPageLinks();
  blocks.registerBlocks(demoBlocks);
}
