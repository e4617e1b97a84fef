import type { ThemeConfig, UnknownRecord } from '@plovista/core/types';

export interface Look {
  /** What it changes of the shop's settings. */
  settings?: UnknownRecord;
  /** The theme in the place of the retailer's own. */
  theme?: ThemeConfig;
  /** What it changes of the retailer's theme, which is on only with this. */
  retailer?: UnknownRecord;
}

const card = (productListDesign: string): Look => ({
  settings: { productListDesign, productGridCtaButton: 'add-cart-button' },
});

/** Other looks of the same shop. */
const looks: Record<string, Look> = {
  plain: {},
  'second-card': card('type-2'),
  'third-card': card('type-3'),
  'folding-menu': { settings: { navMenuTypeDesign: 'collapsible' } },
  'full-quick-view': { retailer: { enable_quickview: true } },
  tervolt: { theme: { id: 'tervolt', tag: 'custom-9002-tervolt' } },
};

/** The look that the backend was started with, if any. */
export function chosenLook(name = process.env.LOOK): Look | undefined {
  if (!name) return undefined;
  const look = looks[name];
  if (!look) throw new Error(`There is no look "${name}". There are ${Object.keys(looks).join(', ')}.`);
  return look;
}
