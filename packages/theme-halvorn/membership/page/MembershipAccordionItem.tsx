import { Icon } from '@plovista/app/ui/Icon';
import { Touchable } from '@plovista/platform/touchable';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { HvnText } from '../../ui/HvnText';

const { color, spacing } = HvnStyleTokens;

/** A title that unfolds what is to be said about it. */
export function MembershipAccordionItem({ title, description }: { title: string; description: string }) {
  const [isOpen, setOpen] = useState(false);
  return (
    <View style={styles.item}>
      <Touchable onPress={() => setOpen(!isOpen)} aria-expanded={isOpen} style={styles.line}>
        <HvnText size="md" style={styles.title}>
          {title}
        </HvnText>
        <Icon name={isOpen ? 'minus' : 'plus'} size={18} color={color.primaryBlack} />
      </Touchable>
      {isOpen && (
        <HvnText color="lightText" style={styles.description}>
          {description}
        </HvnText>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  item: { borderBottomWidth: 1, borderColor: color.border1 },
  line: { minHeight: 56, flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  title: { flex: 1 },
  description: { paddingBottom: spacing.md, lineHeight: 21 },
});
