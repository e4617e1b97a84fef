import { SwiperFlatList, type SwiperHandle } from '@plovista/app/ui/SwiperFlatList';
import { Touchable } from '@plovista/platform/touchable';
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { HvnStyleTokens } from '../tokens/HvnStyleTokens';
import { HvnText } from './HvnText';

const { color } = HvnStyleTokens;

const tabs = ['First', 'Second'];

/** Two tabs, to show what they look like. */
export function HvnButtonTab() {
  const [selected, setSelected] = useState(0);
  const panels = useRef<SwiperHandle>(null);
  return (
    <View>
      <View accessibilityRole="tablist" style={styles.tabs}>
        {tabs.map((title, index) => (
          <Touchable
            key={title}
            accessibilityRole="tab"
            aria-selected={index === selected}
            onPress={() => {
              setSelected(index);
              panels.current?.scrollToIndex({ index });
            }}
            style={[styles.tab, index === selected && styles.selected]}
          >
            <HvnText color={index === selected ? 'white' : 'dark'}>{title}</HvnText>
          </Touchable>
        ))}
      </View>
      <SwiperFlatList
        ref={panels}
        data={tabs}
        onChangeIndex={({ index }) => setSelected(index)}
        showPagination={false}
        style={styles.panel}
        renderItem={({ item }) => <HvnText style={styles.text}>{item}</HvnText>}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  tabs: { flexDirection: 'row' },
  tab: {
    flex: 1,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: color.bgExLight,
  },
  selected: { backgroundColor: color.dark },
  panel: { height: 80 },
  text: { padding: 12 },
});
