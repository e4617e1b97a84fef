import { usePageState, usePageStateApi } from '@plovista/core/state/pageState';
import { useState } from 'react';
import { GoogleAnalytics } from '../../analytics/GoogleAnalytics';
import type { ListedCollection } from '../pageCollection';
import { CollectionTagIcon } from './menuIcons';
import { PickerSheet } from './PickerSheet';

const all: ListedCollection = { title: 'All Collections' };

/** Narrows a promotion to one of its collections. */
export function CollectionPickerSheet() {
  const collections = usePageState((state) => state.collectionList) ?? [];
  const isVisible = usePageState((state) => state.showCollectionModal === true);
  const page = usePageStateApi();
  const [picked, setPicked] = useState<ListedCollection>();
  const [index, setIndex] = useState(0);
  if (collections.length === 0) return null;

  const lines = [all, ...collections];
  const apply = () => {
    const { headerList, setPageState } = page.getState();
    setPageState({
      selectedCollectionPosition: index,
      selectedCollectionItem: picked,
      showCollectionModal: false,
      // Takes the list back to its top, also when the choice is the same.
      scrollChange: Math.random(),
    });
    void GoogleAnalytics('collection_menu_interaction', {
      header_name: headerList?.[0]?.title?.value,
      sub_header_name: picked?.title,
    });
  };

  return (
    <PickerSheet
      title="Collections"
      icon={<CollectionTagIcon />}
      isVisible={isVisible}
      onClose={() => page.getState().setPageStateVar('showCollectionModal', false)}
      names={lines.map(({ title }) => title ?? '')}
      checked={index}
      onPick={(position) => {
        setPicked(lines[position]);
        setIndex(position);
      }}
      applyTitle="Apply Collection"
      canApply={picked !== undefined}
      onApply={apply}
    />
  );
}
