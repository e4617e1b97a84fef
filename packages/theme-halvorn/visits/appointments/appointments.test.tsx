/*
 * Checks how times and addresses are worded, how a status is coloured in the list and on the page
 * of one visit, and how the list behaves against a test shop. The tests of the list log in, set up
 * faults of the backend and only then render. They count the requests as well as read the screen,
 * and so cover the repeats of useCustomerAppointments too.
 */
import { renderBlock } from '@plovista/app/testing/page';
import { openShop } from '@plovista/shopify/testing/openShop';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { setSettings } from '../../settings';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { AppointmentCard } from './AppointmentCard';
import { AppointmentList } from './AppointmentList';
import { appointmentAddress, appointmentTime } from './appointmentRecord';
import { OpenedAppointment } from './OpenedAppointment';

const { color } = HvnStyleTokens;

// A missing slot leaves the date alone, while a missing or unreadable date gives NA even if the
// slot is known.
test.each([
  [{ appointmentDate: '2025-02-01', timeSlot: '9 AM' }, '1st Feb 2025, 9 AM'],
  [{ appointmentDate: '2025-02-01', timeSlot: null }, '1st Feb 2025'],
  [{ appointmentDate: null, timeSlot: '9 AM' }, 'NA'],
  [{ appointmentDate: 'soon', timeSlot: '9 AM' }, 'NA'],
])('%j is at %s', (appointment, time) => {
  expect(appointmentTime(appointment)).toBe(time);
});

test.each([
  [{ shippingAddress: null, shippingCity: 'Pune', shippingPincode: '411004' }, 'Pune, 411004'],
  [{}, 'NA'],
  [null, 'NA'],
])('a visit to %j is to %s', (address, line) => {
  expect(appointmentAddress({ address })).toBe(line);
});

test('the colour of a state shows in the list for capitals, and on the page of one visit for words', () => {
  renderBlock(({ blockData }) => <AppointmentCard item={{ status: blockData }} index={0} />, {
    blockData: 'CONFIRMED',
  });
  expect(screen.getByText('CONFIRMED')).toHaveStyle({ color: color.confirmed });
  renderBlock(OpenedAppointment, { blockData: { id: 7, status: 'Confirmed' } });
  expect(screen.getByText('Confirmed')).toHaveStyle({ color: color.confirmed });
  // The page knows "Confirmed" and not the capitals, so this status finds no entry and falls to
  // midOrange.
  renderBlock(OpenedAppointment, { blockData: { id: 7, status: 'CONFIRMED' } });
  expect(screen.getByText('CONFIRMED')).toHaveStyle({ color: color.midOrange });
});

describe('the list of a customer', () => {
  const shop = openShop();
  // A function, so that each expectation counts the requests made up to then.
  const asked = () => shop.backend.requests.filter(({ url }) => url.includes('customerAppointments'));
  const loginVikram = () => shop.login('vikram@halvorn.example', 'one-of-each');
  // 403 is the one status that the query repeats by itself.
  const refuse = (times: number) =>
    shop.backend.faults.push({ match: 'customerAppointments', status: 403, times });

  test('has his visits, and leads to a chat and a call', async () => {
    setSettings({ appointment_whatsapp_url: 'https://chat.example', appointment_contact_number: '+91 1' });
    await loginVikram();
    refuse(1);
    const { dispatched } = renderBlock(AppointmentList);
    expect(await screen.findByText('COMPLETED')).toBeVisible();
    // The first call was refused and its repeat answered, which makes two.
    expect(asked()).toHaveLength(2);
    fireEvent.press(screen.getByText('CHAT WITH US'));
    fireEvent.press(screen.getByText('CALL US NOW'));
    expect(dispatched.map(({ params }) => params?.url)).toEqual(['https://chat.example', 'tel:+91 1']);
  });

  test('is empty only if the retailer says so', async () => {
    await shop.login();
    // A 500 is not repeated by itself, so the failure shows after one call. The press on RETRY
    // makes the next one, which this fault no longer meets.
    shop.backend.faults.push({ match: 'customerAppointments', status: 500, times: 1 });
    renderBlock(AppointmentList);
    fireEvent.press(await screen.findByText('RETRY'));
    expect(await screen.findByText('No Appointments.')).toBeVisible();
    expect(screen.queryByText('CALL US NOW')).toBeNull();
  });

  test('is not that of nobody when the shop can’t tell who he is', async () => {
    await loginVikram();
    shop.backend.faults.push({ match: 'graphql', status: 500 });
    renderBlock(AppointmentList);
    expect(await screen.findByText('Something went wrong')).toBeVisible();
    // The loading of the customer fails first, and getCustomerAppointments throws before it posts
    // anything.
    expect(asked()).toEqual([]);
  });

  test('is asked for no more than four times, and not once nobody waits for it', async () => {
    await loginVikram();
    refuse(5);
    const { unmount } = renderBlock(AppointmentList);
    expect(await screen.findByText('Something went wrong')).toBeVisible();
    // One call and three repeats, all refused, use up four of the five faults.
    expect(asked()).toHaveLength(4);
    fireEvent.press(screen.getByText('RETRY'));
    // The fifth refusal meets the call made by RETRY, after which a repeat would be due in a
    // second.
    await waitFor(() => expect(asked()).toHaveLength(5));
    unmount();
    // Longer than the retryDelay of 1000 ms, so a repeat that outlived the unmount would be
    // counted below.
    await act(() => new Promise((done) => setTimeout(done, 1200)));
    expect(asked()).toHaveLength(5);
  });
});
