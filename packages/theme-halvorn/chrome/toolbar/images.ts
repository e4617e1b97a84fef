import type { ImageSourcePropType } from 'react-native';

/** Pictures for buttons of bars. */
export const images = {
  whatsapp: require('./images/whatsapp.png'),
  account: require('./images/account.png'),
  wishlist: require('./images/wishlist.png'),
  search: require('./images/search.png'),
  menu: require('./images/menu.png'),
  cart: require('./images/cart.png'),
  chat: require('./images/chat.png'),
  home: require('./images/home.png'),
  shipping: require('./images/shipping.png'),
} satisfies Record<string, ImageSourcePropType>;
