import { createValue } from '@plovista/core/state/createValue';
import omit from 'lodash/omit';
import { type ComponentType, type ReactNode, useEffect, useId, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { HvnStyleTokens } from '../tokens/HvnStyleTokens';

interface KeptSheetProps {
  isVisible: boolean;
  /** What screen readers call it. */
  label: string;
  children: ReactNode;
}

const sheets = createValue<Record<string, KeptSheetProps>>({});

/**
 * Covers the app, as a modal does, but its content lives on while it is closed: from the first time that it is open until
 * its page has gone. `withKeptSheets` draws it.
 */
export function KeptSheet(props: KeptSheetProps): null {
  const id = useId();
  const [isNeeded, setNeeded] = useState(false);
  if (props.isVisible && !isNeeded) setNeeded(true);
  useEffect(() => {
    if (isNeeded) sheets.set((others) => ({ ...others, [id]: props }));
  }, [isNeeded, id, props]);
  useEffect(() => () => sheets.set((all) => omit(all, id)), [id]);
  return null;
}

function Sheet({ isVisible, label, children }: KeptSheetProps) {
  const { top, bottom } = useSafeAreaInsets();
  const frame = { paddingTop: top, paddingBottom: bottom };
  return (
    <View
      role="dialog"
      aria-label={label}
      accessibilityViewIsModal={isVisible}
      style={[styles.sheet, frame, !isVisible && styles.closed]}
    >
      {children}
    </View>
  );
}

function Sheets() {
  return Object.entries(sheets.useValue()).map(([id, sheet]) => <Sheet key={id} {...sheet} />);
}

/** The app with its kept sheets above all screens. */
export const withKeptSheets = (App: ComponentType) =>
  function AppWithSheets() {
    return (
      <>
        <App />
        <Sheets />
      </>
    );
  };

const styles = StyleSheet.create({
  sheet: { ...StyleSheet.absoluteFill, backgroundColor: HvnStyleTokens.color.white },
  closed: { display: 'none' },
});
