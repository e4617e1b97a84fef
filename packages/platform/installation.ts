import { getAnalytics, getAppInstanceId } from '@react-native-firebase/analytics';
import { getId, getInstallations } from '@react-native-firebase/installations';

/** How the platform's services know this installation of the app. */
export const installation = {
  getId: (): Promise<string> => getId(getInstallations()),
  getAppInstanceId: (): Promise<string | null> => getAppInstanceId(getAnalytics()),
};
