import { getAnalytics, getAppInstanceId } from '@react-native-firebase/analytics';
import { getId, getInstallations } from '@react-native-firebase/installations';
import { askFirebase } from './firebase';

/** How the platform's services know this installation of the app. */
export const installation = {
  getId: () => askFirebase(() => getId(getInstallations())),
  getAppInstanceId: () => askFirebase(() => getAppInstanceId(getAnalytics())),
};
