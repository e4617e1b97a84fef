/*
 * Builds the style settings for the app's blocks from a few shared pieces: square corners, black
 * and white text, and a filled and an outlined box. The pieces are combined into one tree of named
 * styles, which is exported together with the measures of the top bar's picture. Many entries hold
 * the very same object, so a change to a shared piece reaches all the entries that use it, while
 * an entry that needs to differ spreads a copy and adds to it.
 */
import type { ExtensionSettings } from '@plovista/core/plugins/extensionSettings';

/** The shop's look: black on white, square corners. Blocks take a class by its name. */

const square = { borderRadius: 0 };
const black = { color: '#000000' };
/**
 * React Native doesn't hand a colour down from a view to the text in it, so text on a `filled`
 * container needs this beside it or it stays dark on black.
 */
const white = { color: '#FFFFFF' };
/**
 * The border has the background's colour and can't be seen, but it gives the box the same 1 pixel
 * edge as `outlined`, so the two take the same room when one replaces the other.
 */
const filled = { ...square, backgroundColor: '#000000', borderColor: '#000000', borderWidth: 1 };
const outlined = { ...square, backgroundColor: '#FFFFFF', borderColor: '#000000', borderWidth: 1 };

/**
 * The cart card, the counter block and the product page's counter share this one object, so their
 * steppers change together.
 */
const stepper = {
  stepper_container: outlined,
  initial_button: { container: filled, text: white },
  counter_text: black,
};

/**
 * In a spread the later key wins: `success_container` keeps the white background, square corners
 * and 1 pixel border of `outlined`, and only its border turns green.
 */
const customStyles = {
  inputCustom: { container: { ...square, borderColor: '#8F8F8F', borderWidth: 1, paddingHorizontal: 12 } },
  loginButton: { text: { ...white, fontSize: 14 }, container: filled },
  otpLoginPage: { input: { container: outlined }, button: filled },
  otpLoginButton: { text: { ...white, fontSize: 14 }, container: filled },
  registerButton: { text: { ...white, fontSize: 14 }, container: filled },
  socialLoginButtons: {
    appleLoginButton: { container: filled, text: white },
    googleLoginButton: { container: outlined, text: black },
    facebookLoginButton: { container: outlined, text: black },
  },
  cartCardCustomStyle: { stepper, removeButton: outlined, removeButtonIcon: black },
  checkoutCustomStyle: {
    button: filled,
    ctaText: white,
    container: { ...square, backgroundColor: '#000000', paddingVertical: 12 },
    ctaText_icon: white,
    subTotalText: white,
    itemCountText: white,
  },
  pinCheckCustomStyles: { input: outlined, button: filled },
  cartCouponCustomStyle: {
    icon: black,
    text: { ...black, fontSize: 14 },
    ctaText: black,
    container: outlined,
    success_icon: { color: '#16A34A' },
    success_container: { ...outlined, borderColor: '#16A34A' },
    success_removeCtaText: black,
  },
  counterBlockCustomStyle: { stepper },
  productDetailCustomStyles: {
    product_data: {
      in_stock: { color: '#16A34A' },
      out_of_stock: { color: '#B3261E' },
      strike_price: { color: '#6B6B6B' },
      offer_percent: { color: '#B3261E' },
      rating_badge: { ...square, backgroundColor: '#000000' },
    },
    product_image: { active_dot_color: '#000000' },
    variation_block: {
      variation_item_selected_container: filled,
      variation_item_text_selected: white,
    },
  },
  productGridWidgetCustomStyles: {
    sale_badge: { ...square, backgroundColor: '#000000' },
    offer_price: { color: '#6B6B6B' },
    rating_badge: { ...square, backgroundColor: '#000000' },
    product_image: square,
    stock_out_badge: { ...square, backgroundColor: '#6B6B6B' },
  },
  customProductDetailCounterBlock: { stepper },
};

/**
 * `satisfies` checks the keys and values against the plug-in's settings without widening the type.
 * The picture's measures are strings, while the sizes in the styles above are numbers.
 */
export const advancedStyles = {
  customStyles,
  remove_topbar_shadow: false,
  custom_topbar_image_width: '170',
  custom_topbar_image_height: '70',
} satisfies ExtensionSettings['advanced-styles'];
