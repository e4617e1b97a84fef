import { I18nManager } from 'react-native';
import { restartApp } from './restart';

/** Which way the layout runs. A phone lays out anew only after a restart, which outlives the choice. */
export const textDirection = {
  isRightToLeft: (): boolean => I18nManager.isRTL,

  set(rightToLeft: boolean): void {
    if (I18nManager.isRTL === rightToLeft) return;
    I18nManager.allowRTL(rightToLeft);
    I18nManager.forceRTL(rightToLeft);
    void restartApp();
  },
};

export const useIsRightToLeft = (): boolean => I18nManager.isRTL;
