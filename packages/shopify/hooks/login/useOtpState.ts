import { useSelected } from '@plovista/core/state/useSelected';
import { useState } from 'react';
import { createStore } from 'zustand/vanilla';
import { initialOtpState, type OtpEvents, type OtpLoginState, otpTransitions } from './otpState';

type Fire = <Name extends keyof OtpEvents>(name: Name, payload?: OtpEvents[Name]) => void;

function createOtpMachine(address: keyof typeof otpTransitions) {
  const store = createStore<OtpLoginState>(() => initialOtpState);
  const transitions = otpTransitions[address];
  const fire: Fire = (name, payload) =>
    store.setState((state) => transitions[name](payload as OtpEvents[typeof name], state));
  return { store, fire };
}

/** The state of a screen's login by one-time code. `read` gives it as it is now, not as it was drawn. */
export function useOtpState(address: keyof typeof otpTransitions) {
  const [{ store, fire }] = useState(() => createOtpMachine(address));
  const state = useSelected(store, (current) => current);
  const read = store.getState;
  /** The answer for an address that was corrected since then must not take the place of the new one's. */
  const isCorrected = (sentTo: string | undefined) => ![undefined, sentTo].includes(read()[address]);
  /** A code that went to an address which the shopper has gone back from. Its refusal says nothing of the next one. */
  const isLeft = (sentTo: string | undefined) => read()[address] !== sentTo;
  return { state, read, fire, isCorrected, isLeft };
}
