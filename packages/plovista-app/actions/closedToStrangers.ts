import type { ActionName } from '@plovista/core/hooks/points';

const names: ActionName[] = [
  'LOGIN_USER',
  'LOGIN_USER_MULTIPASS',
  'LOGIN_USER_VIA_GOOGLE',
  'LOGIN_USER_VIA_FACEBOOK',
  'REGISTER_USER',
  'RESET_PASSWORD_USING_LINK',
  'CUSTOM_VERIFY_OTP',
  'AUTO_CUSTOM_VERIFY_OTP',
  'TEST_FIREBASE_OTP_DEBUG',
  'OTP_CREATE_USER',
  'SET_USER_OTP_FIREBASE_EMAIL',
  'ZIVEVE_VERIFY_EMAIL_OTP',
  'ZIVEVE_UPDATE_USER',
  'ZIVEVE_DEBUG_SIGNUP',
  'LOGOUT',

  'CREATE_ADDRESS',
  'UPDATE_ADDRESS',
  'UPDATE_ADDRESS_V2',
  'DELETE_ADDRESS',
  'SET_GUEST_ADDRESS',
  'SET_GUEST_ADDRESS_V2',
  'SET_SHIPPING_ADDRESS',
  'SET_SHIPPING_ADDRESS_V2',
  'ADD_CART_DELIVERY_ADDRESS',
];

/**
 * They say who the shopper is, and where his parcels go. A push message, a link or the page of an outside service could
 * log him into somebody else's account, and he would lose login and bag to them.
 */
export const closedToStrangers: ReadonlySet<string> = new Set(names);
