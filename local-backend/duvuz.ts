import { routes } from './http';
import { openOffers } from './shopify/data/offers';

/** Lists the shop's codes, as its customisable field for them does. */
export const duvuz = routes({
  'GET /ajax/get_customizer_api.php': () => ({
    body: {
      drp_cpns: openOffers.map(({ code, title }) => ({ dropdown_cpn_code: code, dropdown_cpn_text: title })),
    },
  }),
});
