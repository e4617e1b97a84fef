/*
 * Shows the same content in three cards: one that does not fold, one that starts folded, and one
 * that can fold but leaves `expanded` unset, so the card decides how it starts.
 */
import { PlovistaText } from '@plovista/ui/base/text/PlovistaText';
import { BlockCard } from '@plovista/uikit/components/cards/BlockCard';

/**
 * One element serves all three cards, which works because React elements are not changed once
 * made.
 */
const content = (
  <PlovistaText style={{ paddingHorizontal: 12, paddingBottom: 12 }}>
    Cut from eight-ounce linen, with room to breathe.
  </PlovistaText>
);

const asIcons = { hiddenText: '', expandedText: '' };

/** Sections with something in them. */
export const Sections = () => (
  <>
    <BlockCard attributes={{ title: 'The cloth', accessButton: 'See all' }}>{content}</BlockCard>
    <BlockCard attributes={{ title: 'Folded away', expandable: true, expanded: false, ...asIcons }}>
      {content}
    </BlockCard>
    <BlockCard attributes={{ title: 'Open', expandable: true, hiddenText: 'Show', expandedText: 'Hide' }}>
      {content}
    </BlockCard>
  </>
);
