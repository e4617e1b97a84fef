/*
 * Puts a title, a search field and the strip of found stores below one another. The search and the
 * strip are not wired together here by props; the strip takes what it shows from the page's state.
 */
import type { BlockViewProps } from '@plovista/app/types';
import { isTrue } from '@plovista/core/switches';
import { useRef } from 'react';
import { StyleSheet, type TextInput, View } from 'react-native';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { NearestStoreSearch } from '../search/NearestStoreSearch';
import { BrowseStore } from './BrowseStore';
import { NearestStoreTitle } from './NearestStoreTitle';
import { useKeyboardNotice } from './useKeyboardNotice';
import { useStayInView } from './useStayInView';

const { spacing } = HvnStyleTokens;

/**
 * Reaches the strip alone. The search field is drawn for a white ground whatever is set here.
 */
interface FindNearestStoreInputAttributes {
  isWhiteBackground?: boolean;
}

/** A section of a page that finds the nearest store. It stays in view while the shopper types. */
export function FindNearestStoreInput({
  attributes,
  clientId = '',
  onAction,
}: BlockViewProps<FindNearestStoreInputAttributes>) {
  // One ref for two users: the search ties it to its field, and `useStayInView` gets it to work
  // with that same field.
  const textInput = useRef<TextInput>(null);
  useKeyboardNotice();
  // Runs each time the search reports focus.
  const comeIntoView = useStayInView(clientId, textInput);
  return (
    <View style={styles.section}>
      <NearestStoreTitle />
      <NearestStoreSearch isWhiteBackground textInputRef={textInput} onFocus={comeIntoView} />
      <BrowseStore onAction={onAction} isWhiteBackground={isTrue(attributes.isWhiteBackground)} />
    </View>
  );
}

const styles = StyleSheet.create({
  section: { gap: spacing.md, paddingVertical: 48, paddingHorizontal: spacing.md },
});
