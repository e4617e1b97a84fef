import { NavigationContext } from '@react-navigation/native';
import { type ReactNode, useContext } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useTopBar } from '../header/useTopBar';

export interface SafeAreaWrapperProps {
  insideSafeAreaView?: boolean;
  enableSafeAreaTopInset?: boolean;
  children?: ReactNode;
}

/** Keeps the content clear of the phone's notch and home bar where a page asks for it. */
export function SafeAreaWrapper({
  insideSafeAreaView = false,
  enableSafeAreaTopInset = false,
  children,
}: SafeAreaWrapperProps) {
  if (!insideSafeAreaView) return children;
  return <Padded padTop={enableSafeAreaTopInset}>{children}</Padded>;
}

function Padded({ padTop, children }: { padTop: boolean; children?: ReactNode }) {
  const { top, bottom } = useSafeAreaInsets();
  // The app's own bar stands in the top inset already.
  const { isVisible: hasTopBar } = useTopBar();
  // A tab bar stands in the bottom inset already.
  const isTab = useContext(NavigationContext)?.getState()?.type === 'tab';
  return (
    <View style={{ flex: 1, paddingTop: padTop && !hasTopBar ? top : 0, paddingBottom: isTab ? 0 : bottom }}>
      {children}
    </View>
  );
}
