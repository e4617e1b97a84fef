import { StyleSheet, View } from 'react-native';
import { MembershipAccordionItem } from '../../membership/page/MembershipAccordionItem';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { SectionTitle } from './SectionTitle';
import { questions } from './stylistSettings';

/** What shoppers ask before they let a stylist in, with the answers folded. */
export function StylistFaq() {
  const entries = questions();
  if (entries.length === 0) return null;
  return (
    <View style={styles.section}>
      <SectionTitle isCentred>F.A.Q</SectionTitle>
      {entries.map(({ title, description }) => (
        <MembershipAccordionItem key={title} title={title} description={description} />
      ))}
    </View>
  );
}

const { spacing } = HvnStyleTokens;
const styles = StyleSheet.create({ section: { padding: spacing.md, paddingVertical: 56 } });
