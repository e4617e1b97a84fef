/*
 * Checks the number and style helpers of the cards on their own, then renders two blocks from
 * settings and presses what they offer. In the rendered tests setSettings comes before
 * renderBlock, and `dispatched` is compared with the inner plovistaAction of an entry, not with
 * the wrapper that `open` builds around it.
 */
import { renderBlock } from '@plovista/app/testing/page';
import { fireEvent, screen } from '@testing-library/react-native';
import { setSettings } from '../../settings';
import { CompositionDetails } from './CompositionDetails';
import { frameStyle, share } from './composition';
import { OurMillsDetails } from './OurMillsDetails';

const open = (pageId: string) => ({ plovistaAction: { action: 'OPEN_INAPP_PAGE', pageId } });

test('a card takes the part of the window that an editor has given it, and all of it when that makes no sense', () => {
  // The setting divides the window: 400 / 1.25 is 320, and 400 / 0.5 is 800, so a divisor below
  // one makes a card wider than the window.
  expect(['1.25', '0.5'].map((divisor) => share(400, divisor))).toEqual([320, 800]);
  expect(['', '0', '-2', 'wide', undefined].map((divisor) => share(400, divisor))).toEqual(
    Array(5).fill(400),
  );
});

test('an editor styles a frame with JSON, and slips without harm', () => {
  expect(frameStyle('{"paddingTop": 8}')).toEqual({ paddingTop: 8 });
  // The first and the last don't parse as JSON; '[8]' and '8' do, but are no objects, and are
  // turned down as well.
  expect(['{paddingTop: 8}', '[8]', '8', ''].map(frameStyle)).toEqual(Array(4).fill(undefined));
});

test('a fabric leads on if its entry does, whatever is wrong with the entry beside it', () => {
  const wool = { title: 'Wool', action: open('Suits') };
  const felt = { title: 'Felt', action: { plovistaAction: { action: 'NO_ACTION' } } };
  setSettings({
    compositions: [
      null,
      { style: 'red', title: 'For winter', images: [null, wool, felt] },
      { title: 'For summer', images: null },
    ],
  });
  const { dispatched } = renderBlock(CompositionDetails);
  for (const title of ['For winter', 'Felt', 'For summer']) expect(screen.getByText(title)).toBeVisible();
  // Presses whatever counts as a button, so the single action expected below also shows that the
  // NO_ACTION entry sends nothing.
  for (const button of screen.getAllByRole('button')) fireEvent.press(button);
  expect(dispatched).toEqual([wool.action.plovistaAction]);
});

test('a mill leads to its fabrics, and says when they are sold in the stores alone', () => {
  const exclusive = 'Exclusively Available In Stores';
  const mill = { title: 'Castellaro', btn_text: 'Explore fabrics', action: open('Shirts') };
  setSettings({ our_mills: [mill] });
  const { dispatched, unmount } = renderBlock(OurMillsDetails);
  expect(screen.queryByText(exclusive)).toBeNull();
  fireEvent.press(screen.getByText('Explore fabrics'));
  expect(dispatched).toEqual([mill.action.plovistaAction]);
  // Takes the first tree down before the settings change, so that the second render alone shows
  // the exclusive entry.
  unmount();

  setSettings({ our_mills: [{ ...mill, show_exclusive: true }] });
  renderBlock(OurMillsDetails);
  expect(screen.getByText(exclusive)).toBeVisible();
});
