/*
 * Fixes the text and target of the story button, so that stories offering the way to the stores
 * share both.
 */
import type { OnAction } from '@plovista/app/types';
import type { StyleProp, ViewStyle } from 'react-native';
import { AboutUSContactButton } from './AboutUSContactButton';

interface FindStoreButtonProps {
  /**
   * Without it the button is still drawn, but a press does nothing.
   */
  onAction?: OnAction;
  containerStyle?: StyleProp<ViewStyle>;
}

/** Leads from a story to the page of all stores. */
export const FindStoreButton = ({ onAction, containerStyle }: FindStoreButtonProps) => (
  <AboutUSContactButton
    text="FIND A STORE NEAR YOU"
    onPress={() => void onAction?.({ action: 'OPEN_INAPP_PAGE', pageId: 'OurStore' })}
    containerStyle={containerStyle}
  />
);
