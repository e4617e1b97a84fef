/*
 * Drives the address form through a whole page against a test shop, then looks at three results:
 * the customer's records, the dispatched actions and the faults at the fields. The helper that
 * opens the form joins it with the country and province pickers on one form control, and its
 * submit moves a fake clock over the pause that comes before sending. Cases without a login act as
 * a guest, whose address is kept on the phone. The last cases leave the form unsent and open it
 * again after another login.
 */
import { wordFor } from '@plovista/app/testing/actions';
import { renderHookOnPage } from '@plovista/app/testing/onPage';
import { addFilter, defaultHooks } from '@plovista/core/hooks/bus';
import { appStorageApi } from '@plovista/core/state/appStorage';
import { act } from '@testing-library/react-native';
import { useWatch } from 'react-hook-form';
import { type ObjectSchema, string } from 'yup';
import { getLocalAddress, setLocalAddress } from '../../data/customer/guestAddress';
import { shopConfig } from '../../data/shop/shopConfig';
import { openShop } from '../../testing/openShop';
import type { AddressForm } from './addressSchema';
import { type AddressFormOptions, useAddressForm } from './useAddressForm';
import { useAddressZone } from './useAddressZone';

const shop = openShop();
jest.spyOn(console, 'error').mockImplementation();

const mira = {
  firstName: 'Mira',
  lastName: 'Shah',
  company: 'Thread & Co',
  address1: '8 Thread Lane',
  city: 'Austin',
  country: 'United States',
  province: 'Texas',
  zip: '78701',
  phone: '+15125550100',
};

/**
 * Looks the customer up anew at each call, so that it follows logins and saves. It is an empty
 * list where no record has the user's e-mail address.
 */
const book = () => shop.records.customers.find(({ email }) => email === shop.user()?.email)?.addresses ?? [];

function open(options: AddressFormOptions = {}) {
  // Both hooks work on the same control, so a country chosen through the zone pickers also changes
  // the provinces that the form itself offers.
  const { result, unmount: leave } = renderHookOnPage(() => {
    const form = useAddressForm(options);
    const { control, formState } = form;
    const zone = useAddressZone({ control, countryName: 'country', zoneName: 'province' });
    return { ...form, zone, values: useWatch({ control }), errors: formState.errors };
  });
  return {
    leave,
    form: () => result.current,
    /** What is said at the fields. */
    faults: () =>
      Object.fromEntries(
        Object.entries(result.current.errors).map(([name, error]) => [name, error?.message]),
      ),
    choose: (country: string) => act(async () => result.current.zone.setCountry(country)),
    /** Presses the button so many times at once, and waits for the end. */
    async submit(presses = 1, meanwhile = () => {}): Promise<void> {
      // The clock is held so that the form's pause of 2000 milliseconds costs no real time. The
      // three that stay real let work queued through them go on meanwhile.
      jest.useFakeTimers({ doNotFake: ['queueMicrotask', 'nextTick', 'setImmediate'] });
      // Taken once, so that two presses call the function of the same drawing, before the first
      // could have redrawn the page as busy.
      const { submitAddress } = result.current;
      await act(async () => {
        const sent = Array.from({ length: presses }, submitAddress);
        await jest.advanceTimersByTimeAsync(1000);
        // Runs at 1000 of the 2000 milliseconds: the form has noted who the shopper is, but has
        // sent nothing yet.
        meanwhile();
        await jest.advanceTimersByTimeAsync(1000);
        // The real clock returns before the saves are awaited, so that timers set from here on run
        // out by themselves.
        jest.useRealTimers();
        await Promise.all(sent);
      });
    },
  };
}

/** What followed: messages as their texts, other actions by their names. */
const followed = () => shop.dispatched.map(wordFor);

describe('saving', () => {
  it('adds an address once, however often the button is pressed', async () => {
    await shop.login();
    const count = book().length;
    const { submit, form } = open({ defaultValues: mira });
    await submit(2);
    expect(book()).toHaveLength(count + 1);
    // The shop's record holds codes where the form holds names: United States becomes US and Texas
    // becomes TX. These two are therefore left out of the direct comparison.
    const { country: _, province: __, ...rest } = mira;
    expect(book().at(-1)).toMatchObject({ ...rest, countryCode: 'US', provinceCode: 'TX' });
    expect(followed()).toEqual(['Address saved successfully', 'leavePage']);
    expect(form().isLoading).toBe(false);
  });

  it('changes the address that it was opened with', async () => {
    await shop.login();
    const count = book().length;
    const { submit } = open({ defaultValues: mira, id: book()[0]?.id });
    await submit();
    expect(book()).toHaveLength(count);
    expect(book()[0]).toMatchObject({ address1: '8 Thread Lane' });
    expect(followed()).toEqual(['Address saved successfully', 'leavePage']);
  });

  it('keeps a guest’s address on the phone', async () => {
    await open({ defaultValues: mira }).submit();
    // Unlike the shop's record, the phone's copy keeps the names of country and province as the
    // form has them.
    expect(await getLocalAddress()).toMatchObject(mira);
    expect(followed()).toEqual(['Address saved successfully', 'leavePage']);
  });

  it.each<[string, { country?: string; id?: string; status?: number }, object, string[]]>([
    ['at the field', { country: 'Atlantis' }, { country: 'We do not deliver to Atlantis.' }, []],
    ['as a message', { id: 'unknown' }, {}, ['This address is not in your address book.']],
    ['also without an answer', { status: 503 }, {}, ['Something went wrong']],
  ])(
    'says why it failed, %s',
    async (_case, { country = 'United States', id, status }, atFields, messages) => {
      await shop.login();
      // A deep copy, because a change made to the records in place would otherwise change both
      // sides of the comparison.
      const before = structuredClone(book());
      if (status) shop.backend.faults.push({ match: 'graphql', status });
      const { submit, faults, form } = open({ defaultValues: { ...mira, country }, id });
      await submit();
      // The empty list of messages also proves that the page was not left, since leaving it would
      // appear there as an action.
      expect([faults(), followed(), book()]).toEqual([atFields, messages, before]);
      expect(form()).toMatchObject({ isLoading: false, values: { ...mira, country } });
    },
  );

  it('leaves nothing on the phone of a customer who has logged out meanwhile', async () => {
    await shop.login();
    await setLocalAddress({ city: 'Pune' });
    // The user is replaced halfway through the pause. The check after the pause then ends the
    // save, so the address stored before stays and no message appears.
    await open({ defaultValues: mira }).submit(1, () => appStorageApi().setState({ user: {} }));
    expect([followed(), await getLocalAddress()]).toEqual([[], { city: 'Pune' }]);
  });
});

describe('the province', () => {
  beforeEach(() => shopConfig.set({ shop: { shipsToCountries: ['IN', 'SG', 'US'] } }));

  it('stays as it was saved until the country changes, and then is one of the new country or none', async () => {
    const { form, choose, submit, faults } = open({ defaultValues: mira });
    expect(form().values.province).toBe('Texas');
    expect(form().zone.countryList.map(({ label }) => label)).toEqual([
      'India',
      'Singapore',
      'United States',
    ]);
    expect(form().zone.zoneList).toContainEqual({ label: 'New York', value: 'New York' });

    await choose('India');
    // Texas is not among the provinces of India, so the change of country empties the field.
    expect(form().values.province).toBe('');
    expect(form().provinceList).toContainEqual({ label: 'Kerala', value: 'Kerala' });
    await submit();
    expect(faults()).toEqual({ province: 'Please enter your province' });

    await choose('Singapore');
    // Singapore offers no provinces. The empty value is written once more, which checks the field
    // by the new country's rules and takes the earlier fault away.
    expect([form().zone.zoneList, form().provinceList, faults()]).toEqual([[], [], {}]);
    await submit();
    expect(followed()).toEqual(['Address saved successfully', 'leavePage']);
  });
});

describe('the rules', () => {
  // The province is missing here because it is not asked for while no country is chosen.
  const required = {
    country: 'Please enter your country',
    firstName: 'Please enter your first name',
    lastName: 'Please enter your last name',
    address1: 'Please enter your address',
    city: 'Please enter your city',
    zip: 'Please enter your zip/postal code',
    phone: 'Please enter your phone number',
  };
  // The number 123456789 has 9 characters, one below the minimum, and also lacks the plus sign,
  // yet only the length is reported, with the general text as the rule brings none. The number
  // 1234567890 is long enough and fails by the pattern alone.
  const phone = { length: { min: 10 }, format: { pattern: /^\+/, message: 'Begin with +' } };

  it.each<[string, AddressFormOptions, object]>([
    ['name every field that is missing', {}, required],
    [
      'ask nothing of fields that are not shown',
      { hiddenFields: ['country', 'phone', 'zip', 'city'] },
      {
        firstName: required.firstName,
        lastName: required.lastName,
        address1: required.address1,
      },
    ],
    [
      'take an e-mail address only whole',
      { defaultValues: { ...mira, email: '' } },
      {
        email: 'Please enter a valid email address',
      },
    ],
    [
      'of a shop come on top',
      {
        defaultValues: { ...mira, phone: '123456789', zip: '1234567' },
        validationRules: { phone, zip: { length: { max: 6, message: 'Six at most' } } },
      },
      { phone: 'Invalid phone length', zip: 'Six at most' },
    ],
    [
      'of a shop name the form',
      { defaultValues: { ...mira, phone: '1234567890' }, validationRules: { phone } },
      {
        phone: 'Begin with +',
      },
    ],
  ])('%s', async (_case, options, faults) => {
    const opened = open(options);
    await opened.submit();
    expect(opened.faults()).toEqual(faults);
    expect(followed()).toEqual([]);
  });

  it('can be changed by plug-ins', async () => {
    addFilter('plovista-address-custom-schema', 'test', (schema: ObjectSchema<AddressForm>) =>
      schema.shape({ company: string().max(3, 'Too long') }),
    );
    const { submit, faults } = open({ defaultValues: mira });
    await submit();
    // Removed before the expectation, so that a failure there does not leave the filter to the
    // tests that follow.
    defaultHooks.removeFilter('plovista-address-custom-schema', 'test');
    // The company Thread & Co has 11 characters, and the added rule allows 3.
    expect(faults()).toEqual({ company: 'Too long' });
  });
});

it.each([
  ['the same customer finds', '9 Half', 'arjun@halvorn.example', 'linen-and-tea'],
  ['another one does not see', mira.address1, 'vikram@halvorn.example', 'one-of-each'],
])('%s what was being written when a login ended', async (_case, expected, email, password) => {
  await shop.login();
  const { form, leave } = open({ defaultValues: mira });
  const field = form().control.register('address1');
  // The text is changed but never submitted, so it can come back only as a draft.
  await act(async () => void (await field.onChange({ target: { name: 'address1', value: '9 Half' } })));
  // The id is read before the state is set, as arguments are evaluated first. Only then is the
  // user gone, while the form is still open.
  appStorageApi().setState({ user: null, formerCustomerId: shop.user()?.id });
  leave();

  await shop.login(email, password);
  // The form is opened twice because a draft is handed out once: the same customer gets 9 Half the
  // first time and the default 8 Thread Lane the second. Another customer gets the default both
  // times.
  for (const start of [expected, mira.address1]) {
    const next = open({ defaultValues: mira });
    expect(next.form().values.address1).toBe(start);
    next.leave();
  }
});
