import type { Page } from '../../page';
import { phoneLogin } from './phoneLogin';
import { searchPage } from './search';
import { wishList } from './wishList';

/** The pages that the shop's actions open. */
export const shopPages: Record<string, Page> = {
  searchPage,
  WishList: wishList,
  PhoneLogin: phoneLogin,
};
