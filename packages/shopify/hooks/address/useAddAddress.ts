/*
 * Holds the state of an address form and saves it through an action. The form starts from the
 * stored profile, the given address and a kept draft, each laid over the one before. A change of
 * country passes through the list of provinces, which may reset the province. Saving checks the
 * values first and hands them on only if they are valid, one run at a time.
 */
import type { OnAction } from '@plovista/app/types';
import { isLoggedIn } from '@plovista/core/services/user';
import { useSingleRun } from '@plovista/core/state/useSingleRun';
import { create as produce } from 'mutative';
import { useState } from 'react';
import { provincesIn } from '../../data/countries/findCountry';
import { getShipsToCountries } from '../../data/countries/shipsToCountries';
import { numericId } from '../../data/format/shopifyId';
import { readProfile } from '../account/useUserProfile';
import { type FormDraft, findDraft, useFormDraft } from '../forms/formDraft';
import {
  type AddressLike,
  type MailingAddressInput,
  startAddressForm,
  toAddressRecord,
} from './addressRecord';
import { useProvinceOfCountry } from './useProvinceOfCountry';
import { validateMailingAddress } from './validateMailingAddress';

interface AddAddressOptions {
  onAction?: OnAction;
  /** The saved address to change. */
  address?: AddressLike;
}

type FormChange = MailingAddressInput | ((form: MailingAddressInput) => void);

const draft: FormDraft<MailingAddressInput> = {};

/** The form for a new address, or for a saved one. Its actions say how saving went, and leave the page. */
export function useAddAddress({ onAction, address }: AddAddressOptions = {}) {
  const addressId = numericId(address?.id);
  // The id is set last and comes from the given address, so a draft can never turn a new address
  // into an edit or point an edit at another entry.
  const [formData, setFormData] = useState<MailingAddressInput>(() => {
    const start = startAddressForm(readProfile(), address);
    return { ...start, ...findDraft(draft, addressId), id: start.id };
  });
  const endDraft = useFormDraft(draft, () => formData, addressId);
  const [isAddAddressLoading, runAlone] = useSingleRun();
  const isEditAddress = Boolean(formData.id);
  const statesList = provincesIn(formData.country);

  // Takes a whole form or a function that changes the form in place. Both go through the state
  // setter, so several changes before a redraw build on each other.
  const updateFormData = (change: FormChange): void =>
    setFormData((form) => (typeof change === 'function' ? produce(form, change) : change));
  const updateForm = (field: keyof MailingAddressInput, value: string): void =>
    updateFormData((form) => {
      form[field] = value;
    });
  useProvinceOfCountry(formData.country, statesList, {
    value: formData.province,
    onChange: (province) => updateForm('province', String(province)),
  });

  return {
    ...formData,
    formData,
    updateForm,
    updateFormData,
    isEditAddress,
    statesList,
    countriesListFn: getShipsToCountries,
    isAddAddressLoading,

    async addNewAddress(values: AddressLike, { isDefault = false } = {}): Promise<void> {
      await runAlone(async () => {
        // The check shows its own message, so a failed one just ends the run, with the draft and
        // the form untouched.
        if (!(await validateMailingAddress({ address: values, onAction }))) return;
        // The phone keeps it then, and the action leaves the page.
        if (!isEditAddress && !isLoggedIn()) endDraft();
        // The id and the email are taken from `formData` and the other fields from `values`, so a
        // caller may pass values without an id and still update the saved address.
        await onAction?.({
          action: isEditAddress ? 'UPDATE_ADDRESS_V2' : 'SET_GUEST_ADDRESS_V2',
          params: { setDefault: isDefault, address: toAddressRecord(values, formData) },
        });
      });
    },
  };
}
