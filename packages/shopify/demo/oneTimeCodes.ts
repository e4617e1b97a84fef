import { addFilter } from '@plovista/core/hooks/bus';
import { serviceUrl } from '@plovista/platform/endpoints';
import { http } from '@plovista/platform/http';

interface ServiceAnswer {
  status: number;
  data?: { otpId?: string; message?: string; multipassToken?: string };
  error?: string;
}

const ask = async (path: string, request: object) =>
  (await http.post<ServiceAnswer>(`${serviceUrl('commerce')}/one-time-code${path}`, request)).data;

/** Lets the hook for logins by phone use the demo shop's codes, as a plug-in does for a real service. */
export function registerOneTimeCodes(): void {
  const send = async ({ phone }: { phone: string }) => ask('', { phone });
  addFilter('plovista-send-phone-otp', 'demo', send);
  addFilter('plovista-re-send-phone-otp', 'demo', send);
  addFilter(
    'plovista-verify-phone-otp',
    'demo',
    async ({
      phone,
      otpCode,
      otpResponse,
    }: {
      phone: string;
      otpCode: string;
      otpResponse?: { otpId?: string };
    }) => {
      const { data, error } = await ask('/check', { phone, code: otpCode, otpId: otpResponse?.otpId });
      return error ? { status: 'fail', error } : { status: 'success', nextStep: 'done', ...data };
    },
  );
}
