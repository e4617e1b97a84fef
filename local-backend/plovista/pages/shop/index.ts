import type { Page } from '../../page';
import { phoneLogin } from './phoneLogin';

/** The pages that the shop's actions open. */
export const shopPages: Record<string, Page> = {
  PhoneLogin: phoneLogin,
};
