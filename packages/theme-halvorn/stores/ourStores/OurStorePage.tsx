import type { BlockViewProps } from '@plovista/app/types';
import { usePageState, usePageStateApi } from '@plovista/core/state/pageState';
import { isTrue } from '@plovista/core/switches';
import { useLayoutEffect } from 'react';
import { type NativeScrollEvent, type NativeSyntheticEvent, ScrollView } from 'react-native';
import { settings } from '../../settings';

interface OurStorePageAttributes {
  /** The search that the page is opened with. */
  searchedTxt?: string;
  isCurrentLocation?: boolean;
}

/** How far the shopper scrolls until the film is out of sight. */
const filmEnd = 220;

/** The page of the stores: their film, a search, their cities or what was found, and why one should come. */
export function OurStorePage({
  attributes: { searchedTxt = '', isCurrentLocation },
  BlockItemRender,
  onAction,
}: BlockViewProps<OurStorePageAttributes>) {
  const page = usePageStateApi();
  const searchTxt = usePageState((state) => state.searchTxt);
  const isReady = usePageState((state) => state.isLoading === false);
  const isHere = isTrue(isCurrentLocation);
  const isSearching = Boolean(searchedTxt) || isHere;
  // In time for the first picture that the shopper gets.
  useLayoutEffect(() => {
    if (!isSearching) page.getState().setPageStateVar('isLoading', false);
  }, [isSearching, page]);

  const follow = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const isVideoVisible = nativeEvent.contentOffset.y < filmEnd;
    if (page.getState().isVideoVisible !== isVideoVisible) page.setState({ isVideoVisible });
  };
  const draw = (name: string, attributes = {}, clientId?: string) => (
    <BlockItemRender block={{ name: `halvorn/${name}`, attributes, clientId }} onAction={onAction} />
  );
  // Shoppers and links bring the text, which must stay one.
  const search = { isCurrentLocation: isHere, ___excludeParsing: ['searchedTxt'] };
  const film = {
    videoURL: settings.our_store_video_url,
    videoPoster: settings.our_store_video_thumbnail,
    logo: settings.our_store_logo,
  };
  return (
    <ScrollView
      onScroll={follow}
      scrollEventThrottle={16}
      keyboardShouldPersistTaps="handled"
      showsVerticalScrollIndicator={false}
    >
      {draw('store-video', film, 'store-video-block')}
      {draw('store-search-bar', { ...search, searchedTxt })}
      {draw('browse-city', { ...search, searchedTxt: searchTxt ?? searchedTxt })}
      {isReady && draw('visit-store')}
    </ScrollView>
  );
}
