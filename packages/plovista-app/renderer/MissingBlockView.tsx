import type { BlockRecord, UnknownRecord } from '@plovista/core/types';
import { useState } from 'react';
import { Platform, Pressable, StyleSheet, Text, View } from 'react-native';

export interface MissingBlockViewProps {
  block: BlockRecord;
  computedAttributes?: UnknownRecord;
}

/** Shows a developer the block whose type nothing has registered. */
export function MissingBlockView({ block, computedAttributes }: MissingBlockViewProps) {
  return (
    <View style={styles.box}>
      <Text style={styles.title}>{block.name} Not Found</Text>
      <Section title="Block" value={block} />
      <Section title="Computed Attributes" value={computedAttributes} />
    </View>
  );
}

function Section({ title, value }: { title: string; value: unknown }) {
  const [expanded, setExpanded] = useState(false);
  return (
    <View>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={title}
        aria-expanded={expanded}
        onPress={() => setExpanded(!expanded)}
        style={styles.header}
      >
        <Text>{title}</Text>
        <Text>{expanded ? '▲' : '▼'}</Text>
      </Pressable>
      {expanded ? <Text style={styles.code}>{JSON.stringify(value, null, 2)}</Text> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { margin: 8, padding: 12, borderWidth: 1, borderColor: '#FF3524', borderRadius: 4 },
  title: { fontWeight: 'bold' },
  header: { minHeight: 44, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  code: { fontFamily: Platform.select({ ios: 'Menlo', default: 'monospace' }), fontSize: 12 },
});
