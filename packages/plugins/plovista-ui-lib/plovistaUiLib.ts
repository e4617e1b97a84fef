import { blocks } from '@plovista/core/registries/blocks';
import type { PluginRecord } from '@plovista/core/types';
import { OtpLoginInput } from './OtpLoginInput';

/** Brings the block with which pages log in by phone, whoever sends the codes. */
export const plovistaUiLib: PluginRecord = {
  id: 'plovista-ui-lib',
  name: 'Plovista-ui-lib',
  activate() {
    blocks.registerBlocks({ 'plovista/otp-login-input': () => OtpLoginInput });
  },
};
