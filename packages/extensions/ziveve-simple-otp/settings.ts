export interface OtpSettings {
  /** The store's host name, by which the service knows the shop. */
  shop_name?: string;
  api_key?: string;
  /** What requests are signed with. */
  api_secret?: string;
  /** Only a real true counts. */
  use_login_ui?: boolean;
  total_otp_digit_count?: string | number;
  phone_number_digit_count?: string | number;
}

declare module '@plovista/core/plugins/extensionSettings' {
  interface ExtensionSettings {
    'ziveve-simple-otp': OtpSettings;
  }
}
