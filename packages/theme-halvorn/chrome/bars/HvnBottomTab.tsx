import { handleAction } from '@plovista/app/actions/handleAction';
import { useTabBlocks } from '@plovista/app/tabs/useTabBlocks';
import type { BlockViewProps } from '@plovista/app/types';
import { useHasKeyboard } from '@plovista/platform/useHasKeyboard';
import { TabButton } from './TabButton';
import { TabStrip } from './TabStrip';
import { actionOnPage, standsFor } from './tabRules';

/** The tab bar once more, at the foot of a page that lies over the home screen. */
export function HvnBottomTab({ currentAction }: BlockViewProps) {
  const { tabBlocks = [], tabBackgroundColor, customTabStyles, iconSize, fontSize } = useTabBlocks();
  const hasKeyboard = useHasKeyboard();
  const pageId = currentAction?.pageId;
  // It would ride on the keyboard, over what is found.
  if (!tabBlocks.length || (hasKeyboard && pageId === 'searchPage')) return null;
  return (
    <TabStrip tabBackgroundColor={tabBackgroundColor} customTabStyles={customTabStyles}>
      {tabBlocks.map(({ attributes }, index) => (
        <TabButton
          key={attributes.tabName}
          tab={attributes}
          index={index}
          isActive={standsFor(attributes, pageId)}
          iconSize={iconSize}
          fontSize={fontSize}
          onPress={() => {
            const action = actionOnPage(attributes);
            if (action) void handleAction(action);
          }}
        />
      ))}
    </TabStrip>
  );
}
