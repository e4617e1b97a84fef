/*
 * Runs the blocks that put a product into the bag against a test shop, from the press of a button
 * to the lines of the stored cart. `open` loads a product and renders the chosen blocks around it,
 * the tests then act as the shopper would, and `lines`, `bag` and `attributesOf` read back what
 * the cart holds. Failures and delays are queued in `shop.backend.faults` just before the step
 * they are meant for. Blocks and queries are registered once, while the settings and the sizing
 * response are set afresh before each test.
 */
import { registerTable, renderPage } from '@plovista/app/testing/page';
import { appStorageApi } from '@plovista/core/state/appStorage';
import { webPage } from '@plovista/platform/testing/webView';
import { cartActions } from '@plovista/shopify/actions/cart/cartActions';
import { allChangesMade } from '@plovista/shopify/data/cart/change/cartQueue';
import { getCart } from '@plovista/shopify/data/cart/stored/storedCart';
import { openShop } from '@plovista/shopify/testing/openShop';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import dayjs from 'dayjs';
import { theme } from '../../../../shop/theme';
import { bagActions } from '../../bag/actions/bagActions';
import { setSizoraResponse } from '../../cache';
import { activateQueries } from '../../queries/activateQueries';
import { setSettings } from '../../settings';
import { fetchSizora } from '../../sizes/profiles/fetchSizora';
import { sizeBlocks } from '../../sizes/sizeBlocks';
import { findGiftFault, sendingDays } from '../giftCard/giftForm';
import { productBlocks } from '../productBlocks';
import { loadProduct } from '../testing/loadProduct';

/**
 * Rejects in place of the real action. It comes last in `actions`, so it wins over a
 * `TOGGLE_WISHLIST` from the spreads, and a purchase that touches the wish list has to get by
 * without it.
 */
const unreachable = async () => {
  throw new Error('The wish list can’t be reached');
};
const actions = { ...cartActions, ...bagActions, TOGGLE_WISHLIST: unreachable };
const shop = openShop(actions);

beforeAll(() => {
  activateQueries();
  registerTable({ ...sizeBlocks, ...productBlocks });
});
// The sizing response lives in a cache outside the page, so a profile fetched by one test would
// otherwise still be there in the next. Tests that need one log in and call `fetchSizora`
// themselves.
beforeEach(() => {
  setSettings(theme.settings);
  setSizoraResponse(null);
  // Failures are told in the log, too.
  jest.spyOn(console, 'error').mockImplementation();
});
afterEach(() => jest.restoreAllMocks());

const made = 'plovista/hvn-product-footer';
const ready = 'halvorn/rtw-select-size';
const giftCard = ['halvorn/send-as-gift', 'plovista/hvn-product-new-customize', made];

/** The page of a product with these blocks, opened to change a line of the bag if one is given. */
async function open(handle: string, names: string[], cartProduct?: object) {
  // The product is loaded before anything is rendered, so the blocks have it from their first
  // drawing.
  const blockData = await loadProduct(shop, handle);
  // Without a `cartProduct` the blocks get `undefined` for it, which is the case of a new purchase
  // rather than a changed line.
  const blocks = names.map((name) => ({ name, clientId: name, attributes: { cartProduct } }));
  const page = renderPage(blocks, { blockData, actions });
  await pause(50);
  return page;
}
const openGarment = (handle: string, bar: string, cartProduct?: object) =>
  open(handle, ['halvorn/product-size-guide', bar], cartProduct);

/**
 * Testing Library gives up after one second by default, too little where delayed answers add up.
 */
const slow = { timeout: 5000 };
/**
 * Real time passes here, inside `act`, so state changes that timers and answers cause meanwhile
 * are applied before the test goes on.
 */
const pause = (time: number) => act(() => new Promise((resolve) => setTimeout(resolve, time)));
/** A second press right after the first one does not count. */
const press = async (text: string) => {
  fireEvent.press(screen.getByText(text));
  await pause(400);
};
const size = (name: string) => screen.getByRole('radio', { name });
const lines = () => getCart()?.lines.nodes ?? [];
const bag = () => lines().map(({ merchandise }) => merchandise.title);
/**
 * A key that occurs twice would show only its last value here, so a test for duplicates has to
 * look at the list itself. An index without a line gives an empty object.
 */
const attributesOf = (index: number) =>
  Object.fromEntries(lines()[index]?.attributes.map(({ key, value }) => [key, value]) ?? []);

describe('a gift card', () => {
  it('takes along what its form says, once that is complete', async () => {
    await open('gift-card', giftCard);
    const write = (label: string, text: string) => fireEvent.changeText(screen.getByLabelText(label), text);
    // This address lacks an ending such as `.example`, so the first press stops at the email and
    // says nothing yet of the missing date.
    write('Recipient email', 'nisha@halvorn');
    await press('ADD TO BAG');
    // The spaces around the address and the name are there on purpose: the line in the bag must
    // carry both without them.
    write('Recipient email', ' nisha@halvorn.example ');
    write('Recipient name (optional)', ' Nisha ');
    await press('ADD TO BAG');
    // One message for each press: the form names the first fault it finds, and the date comes
    // after the email.
    expect(shop.messages()).toEqual(['Please enter valid email', 'Please choose send date']);
    expect(bag()).toEqual([]);

    fireEvent.press(screen.getByText('Choose Send Date'));
    // The calendar labels its days in words, while the bag keeps the date in the form in which
    // `sendingDays` gives it.
    const { from } = sendingDays();
    fireEvent.press(screen.getByLabelText(dayjs(from).format('D MMMM YYYY')));
    fireEvent.press(screen.getByText('ADD TO BAG'));
    await screen.findByText('Item successfully added to bag');
    expect(attributesOf(0)).toMatchObject({
      'Recipient email': 'nisha@halvorn.example',
      'Recipient name': 'Nisha',
      'Send on': from,
      __shopify_send_gift_card_to_recipient: 'on',
    });
  });

  it('is told as added only when it is in the bag, though the first request has failed', async () => {
    const { page } = await open('gift-card', giftCard);
    // Writes the recipient straight into the page state, as the form itself is not what is tested
    // here.
    act(() =>
      page().setPageState({ recipientEmail: 'nisha@halvorn.example', recipientDate: sendingDays().to }),
    );
    await shop.fillBag('silk-knit-tie');
    // Fails a single request, the first that mentions `CartManage`, so the second press meets a
    // shop that works again.
    shop.backend.faults.push({ match: 'graphql', sent: 'CartManage', status: 500, times: 1 });
    await press('ADD TO BAG');
    await waitFor(() => expect(shop.messages()).toEqual(['Something went wrong']));
    await press('ADD TO BAG');
    await screen.findByText('Item successfully added to bag');
    expect(lines()).toHaveLength(2);
    // The second attempt must not add its own stamp to that of the first. This counts in the raw
    // list because `attributesOf` would hide a duplicate.
    expect(lines()[1]?.attributes.filter(({ key }) => key === '_timestamp')).toHaveLength(1);
  });

  // The first message is 202 characters long with its spaces and still passes, so the limit of 200
  // applies to the trimmed text.
  it.each<[string, { days?: number; recipientMessage?: string }, string | undefined]>([
    ['with 200 characters', { recipientMessage: ` ${'a'.repeat(200)} ` }, undefined],
    [
      'with 201 characters',
      { recipientMessage: 'a'.repeat(201) },
      'Please keep your message to 200 characters',
    ],
    ['for a day that is over', { days: -1 }, 'Please choose a send date within the next 90 days'],
    ['for the last day', { days: 90 }, undefined],
    ['for the day after', { days: 91 }, 'Please choose a send date within the next 90 days'],
  ])('can be sent %s, or not', (_, { days = 0, recipientMessage = '' }, fault) => {
    // In India, this is the morning of the 2nd.
    const clock = jest.spyOn(Date, 'now').mockReturnValue(Date.parse('2026-03-01T20:00:00Z'));
    // Days are counted from 2 March, the Indian date, though it is still 1 March in UTC. So -1
    // gives 1 March, which is over, 90 gives 31 May, the last day allowed, and 91 gives 1 June,
    // which is refused.
    const form = {
      isGiftEnable: true,
      recipientEmail: 'nisha@halvorn.example',
      recipientName: '',
      recipientMessage,
      recipientDate: dayjs('2026-03-02').add(days, 'day').format('YYYY-MM-DD'),
    };
    expect(findGiftFault(form)).toBe(fault);
    clock.mockRestore();
  });

  it('for oneself carries nothing of an earlier recipient', async () => {
    const { page } = await open('gift-card', giftCard);
    // Plays the part of a recipient left over from an earlier attempt, which must not reach the
    // bag.
    act(() => page().setPageState({ productAttributes: { 'Recipient email': 'nisha@halvorn.example' } }));
    // The gift form is on from the start, so this press turns it off.
    fireEvent.press(screen.getByText('I want to send this as gift'));
    fireEvent.press(screen.getByText('ADD TO BAG'));
    await screen.findByText('Item successfully added to bag');
    expect(attributesOf(0)).not.toHaveProperty('Recipient email');
  });

  it('is changed in place, and stays as it was while that fails', async () => {
    const [line] = (await shop.fillBag('gift-card')).lines.nodes;
    await open('gift-card', giftCard, line);
    // Only a request that carries the id of this line fails, and only once, so the other requests
    // of the page are answered as usual.
    shop.backend.faults.push({ match: 'graphql', sent: String(line?.id), status: 500, times: 1 });
    await press('SAVE CHANGES');
    await waitFor(() => expect(shop.messages()).toEqual(['Something went wrong']));
    // Compares the whole line, so a change made ahead of the shop's answer and not taken back
    // would show.
    expect(lines()).toEqual([line]);
    expect(screen.queryByText('Gift card updated successfully')).toBeNull();

    await press('SAVE CHANGES');
    await screen.findByText('Gift card updated successfully');
    // The same id and a quantity of 1 show that the line was changed, not joined by a second one.
    expect(lines()).toMatchObject([{ id: line?.id, quantity: 1 }]);
    expect(attributesOf(0)).toHaveProperty('_timestamp');
  });
});

describe('a garment', () => {
  it('whose line has left the bag gets the size that is marked, in its own colour, and is told of as a new one', async () => {
    const selectedOptions = [
      { name: 'Color', value: 'Navy' },
      { name: 'Size', value: 'L' },
    ];
    // The bag is empty, so the id `line` belongs to nothing in it. The options still count: they
    // mark the size L and keep the colour Navy.
    await openGarment('long-staple-crew-t-shirt', ready, { id: 'line', merchandise: { selectedOptions } });
    expect(size('L')).toBeChecked();
    fireEvent.press(size('M'));
    await waitFor(() => expect(size('M')).toBeChecked());
    fireEvent.press(screen.getByText('SAVE CHANGES'));
    await screen.findByText('Item successfully added to bag');
    fireEvent.press(screen.getByText('VIEW BAG'));
    expect(bag()).toEqual(['Navy / M']);
    // Leaving through the message closes it first, which ends the change in `RtwSelectSize`. The
    // bar then has no line to change and offers a new purchase again.
    await screen.findByText('ADD TO BAG');
  });

  it('takes the place of all pieces of the former one, before a checkout can open', async () => {
    const handle = 'sky-blue-everyday-oxford-shirt';
    // The same handle twice makes one line with two pieces, and both have to move to the new size.
    const [line] = (await shop.fillBag(handle, handle)).lines.nodes;
    await openGarment(handle, ready, line);
    const change = async (name: string) => {
      fireEvent.press(size(name));
      await waitFor(() => expect(size(name)).toBeChecked());
      fireEvent.press(screen.getByText('SAVE CHANGES'));
      // Waits for the queue of cart changes to run empty, so the pieces are read when the outcome
      // is settled, whether the change worked or not.
      await act(allChangesMade);
      const pieces = lines().map(({ merchandise, quantity }) => `${quantity} ${merchandise.title}`);
      await pause(400);
      return pieces;
    };
    // One piece of L cannot replace two of XS, so the line has to stay as it was. XL has no such
    // limit and takes both.
    const scarce = shop.variantOf(handle).product.variants.find(({ title }) => title.endsWith(' / L'));
    if (scarce) scarce.stock = 1;
    expect(await change('L')).toEqual(['2 Sky Blue / XS']);
    expect(await change('XL')).toEqual(['2 Sky Blue / XL']);
  });

  it.each([
    ['sold out', 'slate-camp-collar-linen-shirt', []],
    ['off sale', 'sky-blue-everyday-oxford-shirt', ['_plovista_disable_purchase']],
  ])('that is %s can’t be bought, and asks for no size', async (_, handle, tags) => {
    const { product } = shop.variantOf(handle);
    // Puts a new list in place of the old one instead of pushing into it. The sold-out case adds
    // no tag, as its product has no stock to begin with.
    product.tags = [...product.tags, ...tags];
    await openGarment(handle, ready);
    expect(screen.getByRole('button', { name: 'YOUR SIZE IS OUT OF STOCK' })).toBeDisabled();
  });

  it('can be had by those who were measured, though none of its sizes is theirs', async () => {
    const email = 'kabir@halvorn.example';
    await shop.login(email, 'first-fitting');
    const measures = { email, categoryName: 'suits', designType: 'CUSTOM_DESIGN', kilos: 70 };
    // The measures have to be with the backend before `fetchSizora` asks for the profile, and the
    // profile has to be there before the page opens.
    await fetch(`${shop.backend.url}/halvorn/sizing/page`, {
      method: 'POST',
      body: JSON.stringify(measures),
    });
    await fetchSizora();
    await openGarment('charcoal-two-piece-worsted-suit', made);
    // This is a check as well: `getByText` throws when the text is missing.
    screen.getByText('EDIT CUSTOM SIZE');
    fireEvent.press(screen.getByText('ADD TO BAG'));
    await screen.findByText('Item successfully added to bag');
    expect(attributesOf(0)).toMatchObject({ type: 'custom' });
  });

  it('is a standard one for whoever was measured and takes a standard size instead', async () => {
    await shop.login();
    await fetchSizora();
    await openGarment('white-oxford-button-down-shirt', made);
    fireEvent.press(screen.getByText('EDIT CUSTOM SIZE'));
    // Speaks as the sizing web page would. Going over to standard sizes drops the custom one
    // without choosing another, so the button asks for a size and stays disabled until 42 is
    // picked.
    webPage.say({ plovistaAction: { action: 'SWITCH_TO_STANDARD' } }, shop.backend.url);
    expect(screen.getByRole('button', { name: 'Please Select Size First' })).toBeDisabled();
    fireEvent.press(size('42'));
    await waitFor(() => expect(screen.getByRole('button', { name: 'ADD TO BAG' })).toBeEnabled());
    fireEvent.press(screen.getByText('ADD TO BAG'));
    await screen.findByText('Item successfully added to bag');
    expect(attributesOf(0)).toMatchObject({ '_Shirt Size?': 'l', type: 'standard' });
  });

  it('is on its way once the shopper has been measured, also while his profile is asked for', async () => {
    await shop.login('ada@halvorn.example', 'kettle-at-six');
    await fetchSizora();
    const { unmount } = await openGarment('white-oxford-button-down-shirt', made);
    fireEvent.press(screen.getByText('ADD CUSTOM SIZE'));
    // Holds back the requests for the profile by half a second and then lets them fail. The
    // purchase must neither wait for good nor be lost through that.
    shop.backend.faults.push({ match: '/sizing/', delay: 500, status: 503 });
    const data = [{ name: 'properties[customSize]', value: 'Height 182 cm' }];
    webPage.say({ plovistaAction: { action: 'ADD_TO_CART', params: { data } } }, shop.backend.url);
    expect(screen.getByRole('button', { name: 'ADD TO BAG' })).toBeDisabled();
    // The page goes away while the purchase is still under way, so its success can only be told by
    // a message and not by the window of the bar.
    unmount();
    await waitFor(() => expect(shop.messages()).toEqual(['Item successfully added to bag']), slow);
    expect(lines()).toHaveLength(1);
    expect(attributesOf(0)).toMatchObject({ customSize: 'Height 182 cm', type: 'custom' });
  });

  it('loses measures that could not be bought once a standard size is picked', async () => {
    await shop.login('ada@halvorn.example', 'kettle-at-six');
    await fetchSizora();
    await openGarment('white-oxford-button-down-shirt', made);
    fireEvent.press(screen.getByText('ADD CUSTOM SIZE'));
    // The measures from the web page are turned down once by the shop and are left over when the
    // standard size is picked. Neither they nor the type `custom` may go along with the next
    // purchase.
    shop.backend.faults.push({ match: 'graphql', status: 500, times: 1 });
    const data = [{ name: 'properties[customSize]', value: 'Height 182 cm' }];
    webPage.say({ plovistaAction: { action: 'ADD_TO_CART', params: { data } } }, shop.backend.url);
    await waitFor(() => expect(shop.messages()).toEqual(['Something went wrong']));
    fireEvent.press(size('42'));
    await waitFor(() => expect(screen.getByRole('button', { name: 'ADD TO BAG' })).toBeEnabled());
    await press('ADD TO BAG');
    await screen.findByText('Item successfully added to bag');
    expect(attributesOf(0)).toMatchObject({ type: 'standard' });
    expect(attributesOf(0)).not.toHaveProperty('customSize');
  });

  it('can be added again at once after a failure, and is there also when the wish list fails', async () => {
    const handle = 'sky-blue-everyday-oxford-shirt';
    // Saved items are kept as numbers, while the product's id is a path that ends in that number.
    const id = Number(shop.variantOf(handle).product.id.split('/').at(-1));
    // Marking the product as saved brings the wish list into play, whose action rejects in these
    // tests.
    appStorageApi().setState({ saved_items: [id] });
    await openGarment(handle, ready);
    fireEvent.press(size('S'));
    await waitFor(() => expect(size('S')).toBeChecked());
    shop.backend.faults.push({ match: 'graphql', status: 500, times: 1 });
    await press('ADD TO BAG');
    await waitFor(() => expect(shop.messages()).toEqual(['Something went wrong']));
    await press('ADD TO BAG');
    await screen.findByText('Item successfully added to bag');
    expect(bag()).toEqual(['Sky Blue / S']);
  });

  it('is added once by two quick presses, and told of also when the shopper has gone on', async () => {
    const { unmount } = await openGarment('sky-blue-everyday-oxford-shirt', ready);
    fireEvent.press(size('S'));
    await waitFor(() => expect(size('S')).toBeChecked());
    // Requests to the shop stay unanswered until `answer` is called, which keeps the purchase open
    // during the presses below.
    const answer = shop.holdBack('graphql');
    const button = screen.getByRole('button', { name: 'ADD TO BAG' });
    fireEvent.press(button);
    fireEvent.press(button);
    await pause(400);
    // This third press comes after the span in which a quick second one is ignored, so only the
    // purchase still under way can keep it from counting.
    fireEvent.press(button);
    unmount();
    answer();
    await waitFor(() => expect(shop.messages()).toEqual(['Item successfully added to bag']));
    expect(bag()).toEqual(['Sky Blue / S']);
  });
});
