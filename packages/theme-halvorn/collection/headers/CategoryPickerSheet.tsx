import { usePageTitle } from '@plovista/app/hooks/usePageTitle';
import type { OnAction } from '@plovista/app/types';
import { isEmpty } from '@plovista/core/dataSources/values';
import { usePageState, usePageStateApi } from '@plovista/core/state/pageState';
import { markFromOutside } from '@plovista/core/template/outside';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { GoogleAnalytics } from '../../analytics/GoogleAnalytics';
import type { HeaderEntry } from '../pageCollection';
import { CategoryIcon } from './menuIcons';
import { PickerSheet } from './PickerSheet';

/** Gives the sheet time to go before the next page comes. */
const closingTime = 200;

/** Leads from a promotion to the collection of another heading. */
export function CategoryPickerSheet({ onAction }: { onAction?: OnAction }) {
  const headers = usePageState((state) => state.headerList) ?? [];
  const isVisible = usePageState((state) => state.showCategoryModal === true);
  const page = usePageStateApi();
  const [, setPageTitle] = usePageTitle();
  const [picked, setPicked] = useState<HeaderEntry>();
  const [index, setIndex] = useState(() => page.getState().selectedHeader ?? 0);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  const [first] = headers;
  const takeFirst = useEffectEvent(() => {
    const { collectionList, selectedHeader, setPageState } = page.getState();
    setIndex(selectedHeader ?? 0);
    if (!first || !isEmpty(collectionList)) return;
    setPageTitle(first.title?.value ?? '');
    setPageState({
      collectionList: first.collection_list?.references?.nodes ?? [],
      selectedCollectionPosition: 0,
      selectedHeader: 0,
    });
  });
  useEffect(() => {
    if (first) takeFirst();
  }, [first]);

  const close = () => page.getState().setPageStateVar('showCategoryModal', false);
  const apply = () => {
    const { id: collectionId, title } = picked?.collection?.reference ?? {};
    close();
    clearTimeout(timer.current);
    timer.current = setTimeout(() => {
      page.getState().setPageStateVar('selectedHeader', index);
      const params = { title, replacePage: true };
      void onAction?.(markFromOutside({ action: 'OPEN_COLLECTION', collectionId, params }));
    }, closingTime);
    void GoogleAnalytics('collection_menu_interaction', { header_name: title, sub_header_name: 'NA' });
  };

  return (
    <PickerSheet
      title="Category"
      icon={<CategoryIcon />}
      isVisible={isVisible}
      onClose={close}
      names={headers.map(({ title }) => title?.value ?? '')}
      isOutlined
      checked={index}
      onPick={(position) => {
        setPicked(headers[position]);
        setIndex(position);
      }}
      applyTitle="Apply Category"
      canApply={picked !== undefined}
      onApply={apply}
    />
  );
}
