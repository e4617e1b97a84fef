import { handleAction } from '@plovista/app/actions/handleAction';
import { navigationRef } from '@plovista/app/navigation/navigationRef';
import { useTabBlocks } from '@plovista/app/tabs/useTabBlocks';
import { sameData } from '@plovista/core/dataSources/values';
import { useEffect, useState } from 'react';
import { TabButton } from './TabButton';
import { TabStrip } from './TabStrip';
import { actionAtHome, isActive, type Place, readPlace } from './tabRules';

const currentPlace = (): Place => readPlace(navigationRef.current?.getRootState());

function usePlace(): Place {
  const [place, setPlace] = useState(currentPlace);
  useEffect(() => {
    const follow = () =>
      setPlace((known) => {
        const place = currentPlace();
        return sameData(known, place) ? known : place;
      });
    follow();
    return navigationRef.addListener('state', follow);
  }, []);
  return place;
}

/** The home screen's tab bar. Its tabs lead to pages over the home screen, which itself never changes. */
export function HvnBottomTabBar() {
  const { tabBlocks = [], tabBackgroundColor, customTabStyles } = useTabBlocks();
  const place = usePlace();
  return (
    <TabStrip tabBackgroundColor={tabBackgroundColor} customTabStyles={customTabStyles}>
      {tabBlocks.map(({ attributes }, index) => (
        <TabButton
          key={attributes.tabName}
          tab={attributes}
          index={index}
          isActive={isActive(attributes, place)}
          iconSize={Number(attributes.iconSize) || undefined}
          fontSize={Number(attributes.fontSize) || undefined}
          onPress={() => {
            const action = actionAtHome(attributes, currentPlace());
            if (action) void handleAction(action);
          }}
        />
      ))}
    </TabStrip>
  );
}
