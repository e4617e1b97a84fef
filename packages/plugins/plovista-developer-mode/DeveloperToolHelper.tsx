/*
 * Adds a button that opens a full-size modal with the page's state, the app's state, the stored
 * state and the block's props. Each of the four goes through asJson before JsonTree draws it, so
 * the trees show redacted copies and never the live objects.
 */
import type { BlockViewProps } from '@plovista/app/types';
import { redact } from '@plovista/core/log/redact';
import { useAppState } from '@plovista/core/state/appState';
import { useAppStorage } from '@plovista/core/state/appStorage';
import { usePageState } from '@plovista/core/state/pageState';
import type { UnknownRecord } from '@plovista/core/types';
import { Button } from '@plovista/ui/buttons/Button';
import { AppModal } from '@plovista/ui/modal/AppModal';
import { ThemeText } from '@plovista/ui/text/ThemeText';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { JsonTree } from './JsonTree';

/** A copy without functions and secrets. What has no such copy, for it holds itself, says so. */
function asJson(data: unknown): unknown {
  try {
    // JSON.stringify gives undefined for undefined or a bare function, which JSON.parse can't
    // read, so the text 'null' takes its place.
    return JSON.parse(JSON.stringify(redact(data)) ?? 'null');
  } catch (error) {
    // A cycle makes JSON.stringify throw. The error's text then becomes the value of that section
    // alone, and the others are still shown.
    return String(error);
  }
}

/** A button on every page that shows what the page and the app know. */
export function DeveloperToolHelper(props: BlockViewProps) {
  const [isOpen, setIsOpen] = useState(false);
  const close = () => setIsOpen(false);
  return (
    <>
      <Button title="Open Developer Tool" size="sm" onPress={() => setIsOpen(true)} />
      <AppModal isVisible={isOpen} placement="full" onClose={close} label="Developer Tool">
        <DeveloperTool blockProps={{ ...props }} onClose={close} />
      </AppModal>
    </>
  );
}

function DeveloperTool({ blockProps, onClose }: { blockProps: UnknownRecord; onClose: () => void }) {
  const { top, bottom } = useSafeAreaInsets();
  // The selectors hand over whole states, not single fields, and all four sections are copied
  // again at each render. The keys serve as headings and as React keys, so they must differ.
  const sections = {
    'Page State': usePageState((state) => state),
    'App State': useAppState((state) => state),
    'App Storage State': useAppStorage((state) => state),
    Props: blockProps,
  };
  // The insets are added to the tool's own margin: an inset of 40 at the top gives a padding of
  // 52.
  return (
    <View style={[styles.tool, { paddingTop: top + 12, paddingBottom: bottom + 12 }]}>
      <ThemeText size="lg" fontFamily="bold" accessibilityRole="header">
        Developer Tool
      </ThemeText>
      <ScrollView style={styles.sections}>
        {Object.entries(sections).map(([name, data]) => (
          <JsonTree key={name} name={name} value={asJson(data)} />
        ))}
      </ScrollView>
      <Button title="Close" onPress={onClose} />
    </View>
  );
}

const styles = StyleSheet.create({
  tool: { flex: 1, paddingHorizontal: 16, backgroundColor: '#FFFFFF' },
  sections: { flex: 1, marginVertical: 12 },
});
