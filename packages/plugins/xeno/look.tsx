import { PlovistaImage } from '@plovista/app/images/PlovistaImage';
import { StyleSheet } from 'react-native';
import { useXenoSettings } from './settings';

/** The colours of the programme. */
export const colors = { paleGreen: '#DDEFE6', ink: '#1B1B1B', border: '#E9EDF1', chosenBorder: '#A9AEB7' };

/** The programme's logo, above what its pages say. */
export function MembershipLogo() {
  const { membershipLogoUrl: uri } = useXenoSettings();
  return uri ? (
    <PlovistaImage source={{ uri }} resizeMode="contain" alt="Membership" accessible style={styles.logo} />
  ) : null;
}

const styles = StyleSheet.create({ logo: { width: 120, height: 80, alignSelf: 'center' } });
