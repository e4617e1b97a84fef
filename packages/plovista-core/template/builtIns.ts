import dayjs from 'dayjs';
import { Base64 } from 'js-base64';
import { lodashHelper } from './lodashHelper';

const { encode, decode, isValid, atob, btoa } = Base64;

/** The helpers that every template sees, unless its data has a key of the same name. */
export const createBuiltIns = (operatingSystem: string) => ({
  base64: Object.freeze({ encode, decode, isValid, atob, btoa }),
  dayjs: Object.freeze(
    Object.assign((...args: Parameters<typeof dayjs>) => dayjs(...args), {
      isDayjs: dayjs.isDayjs,
      unix: dayjs.unix,
    }),
  ),
  lodash: lodashHelper,
  __platformOS: operatingSystem,
});
