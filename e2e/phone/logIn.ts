import type { Phone } from './phone';

async function lastCode(backendUrl: string): Promise<string> {
  const [sent] = (await (await fetch(`${backendUrl}/otp/codes`)).json()) as { code: string }[];
  return sent?.code ?? '';
}

/** Stands on the home screen of whoever has logged in. */
export const greeting = 'Good to see you, Arjun.';

/** With the code that goes to a customer's phone number. */
export async function logIn(phone: Phone, backendUrl: string): Promise<void> {
  await phone.tap('LOGIN');
  await phone.type('Phone number', '9000000001');
  await phone.tap('SEND OTP');
  await phone.see('Enter OTP');
  await phone.type('Enter OTP', await lastCode(backendUrl));
  await phone.see(greeting);
}
