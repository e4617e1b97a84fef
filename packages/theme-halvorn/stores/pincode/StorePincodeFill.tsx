import { useAppState } from '@plovista/core/state/appState';
import { useAddress } from '@plovista/shopify/hooks/address/useAddress';
import { useEffect, useState } from 'react';
import { readPincode } from '../../ui/PincodeField';
import { rememberStorePincode, restoreStorePincode } from './storePincode';

/** As long as nobody knows the shopper's pincode, takes it from the phone or else from the first saved address. */
export const StorePincodeFill = () =>
  useAppState((state) => Boolean(state.storePincode)) ? null : <FillFromPhone />;

function FillFromPhone() {
  const [isNowhere, setNowhere] = useState(false);
  useEffect(() => {
    restoreStorePincode().then((isStored) => setNowhere(!isStored), console.error);
  }, []);
  return isNowhere && <FillFromAddress />;
}

function FillFromAddress() {
  const { addressList } = useAddress();
  const zip = addressList?.[0]?.node.zip;
  useEffect(() => {
    if (zip) rememberStorePincode(readPincode(zip) ?? zip).catch(console.error);
  }, [zip]);
  return null;
}
