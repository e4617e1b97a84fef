import type { BlockRecord, InAppPageRecord, UnknownRecord } from '@plovista/core/types';
import { whiteScreen } from './pageParts';

const title = 'Register Page';
const accent = '#ee3d63';

const text = (content: string, category: string, look: UnknownRecord): BlockRecord => ({
  name: 'plovista/text',
  attributes: { content, category, ...look },
});

/** One step of a login by code. Nothing is sent: the buttons only lead to the next page. */
const step = (
  explanation: string,
  field: UnknownRecord,
  button: UnknownRecord,
  pageId: string,
): InAppPageRecord => ({
  title,
  attributes: {
    headerShown: false,
    renderType: 'normal',
    rootContainerStyle: whiteScreen.rootContainerStyle,
    contentContainerStyle: { flex: 1, padding: 20 },
  },
  blocks: [
    { name: 'plovista/appImage', attributes: {} },
    {
      name: 'plovista/layout',
      attributes: { style: { marginVertical: 20 } },
      innerBlocks: [
        text('Login with OTP', 'h1Heading', { size: 'xl' }),
        text(explanation, 'bodySubText', { fontColor: '#4F4F4F' }),
      ],
    },
    { name: 'plovista/floating-label-input', attributes: field },
    {
      name: 'plovista/button',
      attributes: { ...button, plovistaAction: { action: 'OPEN_INAPP_PAGE', pageId } },
    },
  ],
});

/** Samples for who makes pages of their own. Nothing in the app leads here. */
export const samplePages: Record<string, InAppPageRecord> = {
  OtpLogin: step(
    'Enter your mobile number to get the OTP.',
    { label: 'Enter Phone Number' },
    {
      content: 'Get OTP',
      baseSize: true,
      wholeContainerStyle: { backgroundColor: accent, borderRadius: 40 },
    },
    'OtpLoginVerify',
  ),
  OtpLoginVerify: step(
    'We have sent the OTP to 90000 00001.',
    { label: 'Enter OTP', type: 'password' },
    { content: 'Verify', status: 'dark' },
    'BasicDetails',
  ),
  BasicDetails: {
    title,
    attributes: {
      renderType: 'normal',
      headerShown: false,
      rootContainerStyle: whiteScreen.rootContainerStyle,
    },
    blocks: [
      {
        name: 'plovista/basic-details',
        attributes: {
          roundedButton: true,
          buttonColor: accent,
          plovistaAction: { action: 'OPEN_INAPP_PAGE', pageId: 'home' },
        },
      },
    ],
  },
};
