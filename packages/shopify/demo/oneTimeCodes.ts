import { handleAction } from '@plovista/app/actions/handleAction';
import { addFilter } from '@plovista/core/hooks/bus';
import { serviceUrl } from '@plovista/platform/endpoints';
import { http } from '@plovista/platform/http';
import { isRecord } from '@plovista/platform/isRecord';

interface ServiceAnswer {
  status: number;
  data?: { otpId?: string; message?: string; multipassToken?: string };
  error?: string;
}

/** Where a code goes: the logins by phone and by e-mail name one of them. */
interface Address {
  phone?: string;
  email?: string;
}

interface Check extends Address {
  otpCode: string;
  otpResponse?: { otpId?: string };
}

async function ask(path: string, request: object): Promise<ServiceAnswer> {
  const url = `${serviceUrl('commerce')}/one-time-code${path}`;
  const { data: answer } = await http.post<ServiceAnswer>(url, request);
  if (!isRecord(answer)) throw new Error('No answer about the one-time code');
  return answer;
}

/** No message leaves the demo shop, so the app shows what would have come. */
async function send({ phone, email }: Address): Promise<ServiceAnswer> {
  const answer = await ask('', { phone, email });
  if (answer.data) await handleAction({ action: 'SHOW_MESSAGE', params: { title: answer.data.message } });
  return answer;
}

async function check({ phone, email, otpCode, otpResponse }: Check) {
  const { data, error } = await ask('/check', { phone, email, code: otpCode, otpId: otpResponse?.otpId });
  return error ? { status: 'fail', error } : { status: 'success', nextStep: 'done', ...data };
}

/** Lets the logins by one-time code use the demo shop's codes, as a plug-in does for a real service. */
export function registerOneTimeCodes(): void {
  for (const address of ['phone', 'email']) {
    addFilter(`plovista-send-${address}-otp`, 'demo', send);
    addFilter(`plovista-re-send-${address}-otp`, 'demo', send);
    addFilter(`plovista-verify-${address}-otp`, 'demo', check);
  }
}
