import { actions } from '@plovista/core/registries/actions';
import type { InAppPageRecord, PluginRecord } from '@plovista/core/types';
import { Platform } from 'react-native';
import { askForCall } from './askForCall';
import { CallPermissions } from './CallPermissions';

declare module '@plovista/core/plugins/extensionSettings' {
  interface ExtensionSettings {
    gumstack: {
      url?: string;
    };
  }
}

declare module '@plovista/core/hooks/points' {
  interface Actions {
    ASK_GUMSTACK_PERMISSIONS: object;
  }
}

const fill = { flex: 1 };

const videoCall: InAppPageRecord = {
  title: 'Video Call',
  attributes: { renderType: 'normal', contentContainerStyle: fill, rootContainerStyle: fill },
  blocks: [
    {
      name: 'plovista/webview',
      clientId: 'gumstack-video-call-page',
      attributes: {
        userAgent: `gumstack:embed:${Platform.OS === 'android' ? 'android' : 'ios'}`,
        source: { uri: '{{plugins.gumstack.settings.url}}' },
        permissionsRequired: ['camera', 'microphone'],
      },
    },
  ],
};

/** Shows the shop's goods in a video call. A page asks for camera and microphone with the block or the action. */
export const gumstack: PluginRecord<'gumstack'> = {
  id: 'gumstack',
  name: 'Gumstack',
  activate: () =>
    actions.registerActions({
      ASK_GUMSTACK_PERMISSIONS: () => {
        void askForCall();
      },
    }),
  pages: { gumstackVideoCallPage: videoCall },
  blocks: { 'plovista/gumstackpermissions': () => CallPermissions },
};
