import { useScrollToBlock } from '@plovista/app/page/listContexts';
import { usePageState } from '@plovista/core/state/pageState';
import { type RefObject, useEffect, useEffectEvent } from 'react';
import { Platform, type TextInput } from 'react-native';

/** How long a page takes to make room for the keyboard. */
const keyboardTime = 100;

/** Keeps a block in view while the shopper types in its field. Gives what brings it there. */
export function useStayInView(clientId: string, field: RefObject<TextInput | null>): () => void {
  const { scrollToClientId } = useScrollToBlock();
  const isKeyboardOpen = usePageState((state) => state.isKeyboardOpen);
  const comeIntoView = () => {
    // A browser keeps fields in view by itself, and its lists lose track of blocks whose neighbours have grown.
    if (Platform.OS !== 'web') scrollToClientId(clientId, { viewPosition: 0.5, animated: true });
  };
  const keepInView = useEffectEvent(() => {
    if (field.current?.isFocused()) comeIntoView();
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: each change of the keyboard moves the page
  useEffect(() => {
    const timer = setTimeout(() => keepInView(), keyboardTime);
    return () => clearTimeout(timer);
  }, [isKeyboardOpen]);
  return comeIntoView;
}
