import type { Page } from '../../page';
import { account, profile } from './account';
import { bag } from './bag';
import { forgotPassword, login, loginOptions, phoneLogin, register, resetPassword } from './login';
import { orderDetail, orderList } from './orders';
import { coupons, giftCards } from './payment';
import { pictures, product } from './product';
import { productList } from './productList';
import { searchPage } from './search';
import { wishList } from './wishList';

/** The pages that the shop's actions open. */
export const shopPages: Record<string, Page> = {
  productList,
  searchPage,
  productDetail: product,
  ZoomableImage: pictures,
  WishList: wishList,
  cartPageCheckout: bag,
  CartCouponList: coupons,
  ApplyGiftCard: giftCards,
  LoginOptions: loginOptions,
  LoginPage: login,
  PhoneLogin: phoneLogin,
  Register: register,
  ForgetPassword: forgotPassword,
  ResetPassword: resetPassword,
  MyAccount: account,
  MyProfile: profile,
  OrderList: orderList,
  orderDetail,
};
