/*
 * Runs the address form from its first values to the saved address. It starts from an unfinished
 * draft or the given values, checks them by a schema that plug-ins can change, and keeps the
 * province in step with the country. A submit waits, makes sure that the shopper is still the
 * same, and then asks for the change. Faults go back to the fields or into a message and leave the
 * form open, while success ends the draft, tells the shopper and leaves the page.
 */
import { leavePage } from '@plovista/app/actions/leavePage';
import { useAction } from '@plovista/app/actions/useAction';
import { useFilter } from '@plovista/core/hooks/drawing';
import { useState } from 'react';
import { type DefaultValues, useController, useWatch } from 'react-hook-form';
import {
  type AddressFault,
  joinFaults,
  requestAddressChange,
  savedText,
} from '../../actions/address/addressBook';
import { messageAction } from '../../actions/showMessage';
import { getShipsToCountries } from '../../data/countries/shipsToCountries';
import { watchShopper } from '../../data/customer/watchShopper';
import { numericId } from '../../data/format/shopifyId';
import { type FormDraft, findDraft, useFormDraft } from '../forms/formDraft';
import { useCheckedForm } from '../forms/useCheckedForm';
import { useSocialButtons } from '../login/useSocialButtons';
import {
  type AddressField,
  type AddressForm,
  type AddressValidationRules,
  buildAddressSchema,
} from './addressSchema';
import { provinceOptions } from './provinceOptions';
import { useProvinceOfCountry } from './useProvinceOfCountry';

export interface AddressFormOptions {
  defaultValues?: DefaultValues<AddressForm>;
  /** Of the saved address that the form changes. */
  id?: string;
  validationRules?: AddressValidationRules;
  /** Fields that the screen leaves out. */
  hiddenFields?: AddressField[];
}

const fields: AddressField[] = [
  'country',
  'province',
  'firstName',
  'lastName',
  'address1',
  'address2',
  'city',
  'zip',
  'phone',
];

/** How long the button is busy before the address is sent, in milliseconds. */
const pause = 2000;

/**
 * Lives outside the hook, so that it outlasts a form that is closed. All address forms share it,
 * and the address's id goes along with each use.
 */
const draft: FormDraft<AddressForm> = {};

type AddressSchema = ReturnType<typeof buildAddressSchema>;

declare module '@plovista/core/hooks/points' {
  interface Filters {
    'plovista-address-custom-schema': (schema: AddressSchema) => AddressSchema;
  }
}

/** The form for an address of the customer's book, or for the one that the phone keeps for a guest. */
export function useAddressForm({
  defaultValues,
  id,
  validationRules,
  hiddenFields = [],
}: AddressFormOptions = {}) {
  'use no memo';
  const rules = useFilter(
    'plovista-address-custom-schema',
    buildAddressSchema(validationRules, hiddenFields),
  );
  // Looked up on the first drawing only. A draft goes before the default values, and defaults that
  // change later do not replace what the form started with.
  const [start] = useState(() => findDraft(draft, numericId(id)) ?? defaultValues);
  const { submitting, setError, getValues, ...form } = useCheckedForm<AddressForm>(rules, start);
  const endDraft = useFormDraft(draft, getValues, numericId(id));
  const { control } = form;
  const onAction = useAction();

  const provinceList = provinceOptions(useWatch({ control, name: 'country' }));
  const { field: province } = useController({ control, name: 'province' });
  useProvinceOfCountry(useWatch({ control, name: 'country' }), provinceList, province);

  /** Each fault shows at its field; those of no field, or of one that is not there, as a message. */
  async function showFaults(faults: AddressFault[]): Promise<void> {
    const others: AddressFault[] = [];
    for (const fault of faults) {
      // The second entry of the fault's path is compared with the known fields. A fault without a
      // path matches none and is gathered with the others.
      const field = fields.find((name) => name === fault.field?.[1] && !hiddenFields.includes(name));
      if (field) setError(field, { type: 'server', message: fault.message });
      else others.push(fault);
    }
    if (others.length > 0) {
      await onAction(messageAction(joinFaults(others)));
    }
  }

  async function save(address: AddressForm): Promise<void> {
    // Has to be called before the pause, because it is compared with whoever is the shopper
    // afterwards.
    const isSameShopper = watchShopper();
    await new Promise((resolve) => setTimeout(resolve, pause));
    if (!isSameShopper()) return;
    // The id alone decides: with one the saved address is changed, without one a new address is
    // made.
    const change = id ? 'customerAddressUpdate' : 'customerAddressCreate';
    const saved = await requestAddressChange(change, { address: { ...address, id } });
    if (saved.faults.length > 0) {
      await showFaults(saved.faults);
      return;
    }
    // Reached only when there are no faults, so a refused address keeps its draft.
    endDraft();
    await onAction(messageAction(savedText(saved, 'Address saved successfully')));
    await onAction(leavePage);
  }

  return {
    ...form,
    provinceList,
    getShipsToCountries,
    socialButtons: useSocialButtons(),
    submitAddress: submitting(save),
  };
}
