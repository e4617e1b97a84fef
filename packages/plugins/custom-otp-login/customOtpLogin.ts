import type { BlockRecord, InAppPageRecord, PluginRecord } from '@plovista/core/types';
import { serviceUrl } from '@plovista/platform/endpoints';
import { addLoginOption } from '../loginOptions';
import { block, page } from '../loginPages';

declare module '@plovista/core/hooks/points' {
  interface Actions {
    /** Whichever plug-in sends the codes handles them. The number has its country code. */
    CUSTOM_REQUEST_OTP: { fromResend?: unknown; params?: { formatedPhone?: string } };
    CUSTOM_VERIFY_OTP: { params?: { formatedPhone?: string; otp?: string } };
  }
}

/** The login by phone. A plug-in that sends the codes may add blocks of its own. */
export const CustomOTPLogin: InAppPageRecord & { blocks: BlockRecord[] } = {
  ...page('Register Page', {
    attributes: { headerShown: true, contentContainerStyle: { paddingHorizontal: 12 } },
  }),
  blocks: [
    block('remoteImage', {
      name: 'LOGIN_LOGO',
      resizeMode: 'contain',
      style: { width: 250, height: 100, alignSelf: 'center', marginTop: 32, marginBottom: 24 },
    }),
    {
      ...block('layout', { style: { marginBottom: 24 } }),
      innerBlocks: [
        block('otp-login-input', {
          enableResendOTP: true,
          otpMaxLength: "{{blockData.otpCount || '6'}}",
          buttonWholeContainerStyle: {
            borderRadius: 40,
            marginTop: 12,
            backgroundColor: '#ee3d63',
            borderWidth: 0,
          },
          onSubmitPhoneNumberAction: { action: 'CUSTOM_REQUEST_OTP' },
          onVerifyOTPAction: { action: 'CUSTOM_VERIFY_OTP' },
          __plovistaStylesClassName: 'otpLoginPage',
        }),
      ],
    },
  ],
};

const entry = (): BlockRecord =>
  block(
    'actionbar',
    {
      featureImg: `${serviceUrl('pages')}/images/otp.png`,
      imageResize: 'contain',
      title: 'Continue with Phone Number',
      loading: false,
      fontColor: '#ffffff',
      containerStyle: { backgroundColor: '#4F4F4F', marginHorizontal: 12, marginBottom: 6, borderRadius: 0 },
      plovistaAction: { action: 'OPEN_INAPP_PAGE', pageId: 'CustomOTPLogin' },
    },
    'custom-otp-login',
  );

/** Offers the login by phone before all others. */
export const addWidgetinLoginPage = (): void => addLoginOption(entry(), 0, 'recently-viewed-plugin-sub');

/** Lets shoppers log in by phone, with the codes of another plug-in. */
export const customOtpLogin: PluginRecord = {
  id: 'custom-otp-login',
  name: 'Custom-otp-login',
  activate: addWidgetinLoginPage,
  pages: { CustomOTPLogin },
};
