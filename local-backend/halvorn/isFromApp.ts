import values from '../../shop.json';
import type { Call } from '../http';

/** The app shows the retailer's backend a token with each call. */
export const isFromApp = ({ headers }: Call): boolean => headers.requesttoken === values.retailer.token;
