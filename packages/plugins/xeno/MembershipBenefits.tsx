import { ThemeText } from '@plovista/ui/text/ThemeText';
import { StyleSheet, View } from 'react-native';
import { InsiderLine } from './InsiderLine';
import { colors, MembershipLogo } from './look';

const benefits = {
  'Free Priority Shipping': 'Enjoy priority shipping, free of any additional cost on every order',
  'Additional Discounts':
    'Enjoy a guaranteed 10% discount on all future purchases (over & above; no conditions)',
  'Exclusive Access': 'Get special access to preview all upcoming sales and events.',
  'Gifts & More': 'Get your Marivo free gift on every 3rd purchase.',
};

/** What members have of it. */
export const MembershipBenefits = () => (
  <View style={styles.panel}>
    <MembershipLogo />
    <InsiderLine after="BENEFITS" fontFamily="bold" style={styles.badge} />
    {Object.entries(benefits).map(([title, line]) => (
      <View key={title} style={styles.benefit}>
        <ThemeText fontFamily="bold" style={styles.centred}>
          {title}
        </ThemeText>
        <ThemeText size="sm" color="#5F6670" style={styles.centred}>
          {line}
        </ThemeText>
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  panel: { gap: 20, padding: 24, backgroundColor: colors.paleGreen },
  badge: { alignSelf: 'center', paddingHorizontal: 16, paddingVertical: 8, backgroundColor: '#FFFFFF' },
  benefit: { gap: 4 },
  centred: { textAlign: 'center' },
});
