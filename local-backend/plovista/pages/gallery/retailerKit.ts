/*
 * Lays out the small blocks of the retailer's theme on one page, most of them filled with fixed
 * text. Blocks that lead somewhere mostly share one action, which opens the 'cloth' page. The last
 * sample depends on page state: two links set `showStickyBannerTitle`, and each is displayed only
 * while its own value differs from the current one. Before the flag is set it counts as false, so
 * 'Show it' is there and 'Hide it' is not; a tap on the first swaps them.
 */
import { block, halvornBlock, link, openPage, panel, screen, shopBlock, space } from '../../build';
import type { Page } from '../../page';
import { example } from '../showcase/example';

/**
 * Named after the attribute it fills, so it can be passed in shorthand. Changing it redirects the
 * address, the collections, the menu entries and the media cards together.
 */
const plovistaAction = openPage('cloth');

/**
 * Turns each name into a `{ label }` record, the same form in which the country field below lists
 * its one entry.
 */
const cities = ['Bengaluru', 'Delhi', 'Hyderabad', 'Mumbai', 'Pune'].map((label) => ({ label }));

/**
 * Built once when the module loads, as nothing in it needs the desk. Its `id` equals
 * `defaultAddressId`, which makes it the default address; change one and the other has to follow.
 * Opening, editing and deleting all lead to the same page, so no sample address is altered.
 */
const address = block('address-chooser', {
  id: 'home',
  defaultAddressId: 'home',
  firstName: 'Ada',
  lastName: 'Menon',
  address1: '31 Lavelle Road',
  address2: 'Ashok Nagar',
  city: 'Bengaluru',
  province: 'Karnataka',
  country: 'India',
  zip: '560001',
  hideDeliverToAddressButton: '1',
  plovistaAction,
  plovistaEditAction: plovistaAction,
  plovistaDeleteAction: plovistaAction,
});

/** As whoever opens the page of a visit hands it over. */
const openedVisit = {
  id: 'HV-2291',
  status: 'Confirmed',
  address: '9 Bhandarkar Road, Pune 411004',
  stylistName: 'Ishaan Kulkarni',
  contact: '+91 00000 00021',
};

/** A switch: only the link that changes something is there. */
const stickyTitle = (label: string, value: boolean) =>
  link(
    label,
    { action: 'DEMO_SET_ON_PAGE', params: { name: 'showStickyBannerTitle', value } },
    { __display: `{{ Boolean(pageState.showStickyBannerTitle) !== ${value} }}` },
  );

/** Small blocks of the retailer's theme. */
export const retailerKit: Page = ({ picture }) => {
  // `more` is spread last and can replace anything above it: the second card passes an empty
  // `buttonText` in place of 'Shop now', and another adds a description.
  const collection = (name: 'shirt' | 'jacket', more: object) =>
    block('grid-item', {
      collectionTitle: 'Cut for warm days',
      collectionBanner: { url: picture(name).url },
      buttonText: 'Shop now',
      plovistaAction,
      ...more,
    });
  const { url, meta } = picture('swatches', { width: 1200, height: 600 });
  // What the two media cards have in common; each adds one key of its own, `keepAspectRatio` or
  // `boxed`. The picture's `meta` is laid flat next to `url`, not nested under a key.
  const mediaCard = {
    featureImg: { url, ...meta },
    title: 'Forty cloths from six mills, and how we choose them',
    content: 'Everything else follows from the one that you like to touch.',
    buttonText: 'Read',
    plovistaAction,
  };
  // In the link to a home visit, `params` comes after the spread of `openPage`, so it replaces the
  // whole of any params from there and does not merge with them. The visit thus travels with the
  // action as `pageData`. The country field has a single entry on purpose of `setValueIfOnlyOne`,
  // so adding a second country would take that case away.
  return {
    title: 'Halvorn’s own',
    attributes: { ...screen, backgroundColor: '#FFFFFF' },
    blocks: [
      halvornBlock('profile-header', {}),
      shopBlock('search-bar', { label: 'Search for garments' }),
      halvornBlock('collection', { title: 'On the picture' }, [
        collection('shirt', {}),
        collection('jacket', { buttonText: '' }),
      ]),
      halvornBlock('collection', { title: 'Below it', showDescription: true, showPortraitBanner: true }, [
        collection('jacket', { collectionDescription: 'Linen, seersucker and a very light wool' }),
        collection('shirt', {}),
      ]),
      halvornBlock('store-header', { title: 'Another header' }),
      link('A home visit', { ...openPage('AppointmentDetails'), params: { pageData: openedVisit } }),
      example(
        'Entries',
        block('menu-item', { title: 'A heading', type: 'title' }),
        block('menu-item', { title: 'Your orders', subTitle: 'Two on their way', plovistaAction }),
        block('menu-item', { title: 'Shirts', image: { url: picture('shirt').url }, plovistaAction }),
        block('menu-item', { title: 'One moment', loading: true, plovistaAction }),
        block('accordion', { title: 'Delivery', data: 'Three to five days, wherever you are.' }),
      ),
      example(
        'Fields of forms',
        panel(
          { paddingLeft: 16, paddingRight: 16 },
          block('phone-input', { name: 'phone' }),
          block('select', { name: 'city', label: 'City', leftIconName: 'map-pin', selectList: cities }),
          block('select', {
            name: 'country',
            label: 'Country',
            selectList: [{ label: 'India' }],
            setValueIfOnlyOne: true,
          }),
          block('check-box-input', {}),
        ),
      ),
      example('An address to deliver to', address),
      block('media-card', { ...mediaCard, keepAspectRatio: true }),
      block('media-card', { ...mediaCard, boxed: false }),
      halvornBlock('free-shipping', { itemCount: 1 }),
      block('button-tab', {}),
      block('bread-crumbs', {}),
      example(
        'A title that the page shows when it wants to',
        stickyTitle('Show it', true),
        stickyTitle('Hide it', false),
        halvornBlock('sticky-banner-title', {}),
      ),
      space(24),
    ],
  };
};
