/*
 * Builds a page of sample blocks for an account: drawer headers, a profile card, order cards, and
 * addresses to show or choose. The constants above the page hold what several blocks share; blocks
 * spread them in first and then add what sets them apart, such as a status or a street. The page
 * itself is a function, so its pictures are looked up only when it is called.
 */
import { openPage, screen, space } from '../../../build';
import type { Page } from '../../../page';
import { example } from '../../showcase/example';
import { kitBlock } from './kitBlock';

/**
 * The amount and the date are finished texts: nothing here adds up or formats them, so a change to
 * the items leaves the total as it stands.
 */
const order = { orderId: 20417, items: 'Linen shirt, Polo', totalAmount: '₹ 5,480', orderDate: '2 May' };
const paid = { ...order, paymentMethod: 'Paid by card', plovistaAction: openPage('jacket') };
/**
 * Names the attributes that hold actions. `topNotice` is among them because the action sits deeper
 * in it, in the button of its first entry.
 */
const leadsOn = ['plovistaAction', 'topNotice'];

/**
 * `defaultAddressId` matches the `id` of the first address below, 'home', and not that of the
 * second, 'office', so the page holds both a default address and another one.
 */
const ada = { firstName: 'Ada', lastName: 'Menon', country: 'India', defaultAddressId: 'home' };
/**
 * Both actions are listed by name in `___excludeParsing`; an action added here or renamed needs
 * its name changed there too.
 */
const taken = {
  hideDeliverToAddressButton: 1,
  plovistaAction: { action: 'SHOW_MESSAGE', params: { title: 'There it goes' } },
  plovistaEditAction: openPage('gallery-addresses'),
  ___excludeParsing: ['plovistaAction', 'plovistaEditAction'],
};

/** What the older kit has for orders, addresses and the account. */
export const kitAccount: Page = ({ picture }) => {
  const featureImg = picture('shirt').url;
  // The first header takes its user from the app's storage through templates, while the second
  // gets an empty object and so does not depend on who is signed in.
  return {
    title: 'Orders and addresses',
    attributes: { ...screen, backgroundColor: '#FFFFFF' },
    blocks: [
      kitBlock('DrawerHeader', {
        showLoginRegister: true,
        user: '{{appStorageState.user}}',
        userName: '{{appStorageState.user.displayName}}',
        bgImg: picture('cloth').url,
        textColor: '#FFFFFF',
      }),
      kitBlock('DrawerHeader', { showLoginRegister: true, user: {} }),
      example(
        'Who somebody is',
        kitBlock('ProfileCard', {
          title: 'Ada Menon',
          subtitle: 'Member',
          description: 'Orders linen in spring and forgets it in autumn',
          phone: '+91 00000 00003',
          socialLinks: [{ title: 'Instagram' }, { title: 'Facebook' }],
        }),
      ),
      example(
        'Orders',
        kitBlock('OrderCard', {
          ...paid,
          status: 'FULFILLED',
          featureImg,
          numberOfItems: 2,
          deliveryDate: '6 May',
          topNotice: [
            { message: 'Delivered on', button: { text: 'Say how it fits', action: openPage('jacket') } },
          ],
          ___excludeParsing: leadsOn,
        }),
        kitBlock('OrderCard', { ...paid, status: 'completed', featureImg, can_repeat_order: true }),
        kitBlock('OrderCard', { ...paid, status: 'UNFULFILLED', featureImg }),
      ),
      example(
        'Where they go',
        kitBlock('AddressDisplay', {
          title: 'Deliver to',
          subTitle: '12 Weaver Street, Bengaluru',
          plovistaAction: openPage('gallery-addresses'),
        }),
        kitBlock('AddressChooser', {
          ...ada,
          ...taken,
          id: 'home',
          address1: '12 Weaver Street',
          city: 'Bengaluru',
          province: 'Karnataka',
          zip: '560001',
        }),
        kitBlock('AddressChooser', {
          ...ada,
          ...taken,
          id: 'office',
          address1: 'The Old Silk Exchange, Tower Four, seventeenth floor',
          address2: 'Behind the flower market',
          city: 'Mumbai',
          province: 'Maharashtra',
          zip: '400001',
        }),
      ),
      space(24),
    ],
  };
};
