import { Base64 } from 'js-base64';
import { dates } from './dates';
import { lodashHelper } from './lodashHelper';

const { encode, decode, isValid, atob, btoa } = Base64;

/** The helpers that every template sees, unless its data has a key of the same name. */
export const createBuiltIns = (operatingSystem: string) => ({
  base64: Object.freeze({ encode, decode, isValid, atob, btoa }),
  dayjs: dates,
  lodash: lodashHelper,
  __platformOS: operatingSystem,
});
