import type { BlockViewProps } from '@plovista/app/types';
import { isTrueOrOne } from '@plovista/core/switches';
import { StyleSheet, View } from 'react-native';
import { BlockCard, type BlockCardAttributes } from '../rows/BlockCard';
import { ThemeText } from '../text/ThemeText';

interface ExpandableTextAttributes
  extends Pick<BlockCardAttributes, 'accessButton' | 'accessButtonColor' | 'hiddenText' | 'expandedText'> {
  blockTitle?: string;
  content?: string;
  expandable?: boolean | number | string;
  expanded?: boolean | number | string;
}

interface ExpandableTextProps extends BlockViewProps<ExpandableTextAttributes> {
  /** The section card that it stands in. */
  Card?: typeof BlockCard;
}

/** HTML in a section card, which shows it whole while it is open. */
export function ExpandableTextBlock({ attributes, clientId, Card = BlockCard }: ExpandableTextProps) {
  const { blockTitle, content, expandable, expanded, accessButton, accessButtonColor } = attributes;
  const { hiddenText, expandedText } = attributes;
  const card = {
    title: blockTitle,
    accessButton,
    accessButtonColor,
    hiddenText,
    expandedText,
    expandable: isTrueOrOne(expandable),
    expanded: isTrueOrOne(expanded),
  };
  return (
    <Card attributes={card} clientId={clientId}>
      <View style={styles.body}>
        <ThemeText html>{content}</ThemeText>
      </View>
    </Card>
  );
}

const styles = StyleSheet.create({
  // HTML is dark also where the card follows a dark theme.
  body: { paddingHorizontal: 12, paddingBottom: 12, backgroundColor: '#FFFFFF' },
});
