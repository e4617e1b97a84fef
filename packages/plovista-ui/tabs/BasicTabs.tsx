import { InnerBlocks } from '@plovista/app/blocks/InnerBlocks';
import type { BlockViewProps } from '@plovista/app/types';
import { toList } from '@plovista/core/template/toList';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { ThemeText } from '../text/ThemeText';
import { BasicTab } from './BasicTab';
import type { BasicTabsAttributes } from './basicTabsAttributes';
import { tabIcon, tabLabel } from './tabRules';

/** A strip of tabs over the content of one of them. */
export function BasicTabs(props: BlockViewProps<BasicTabsAttributes>) {
  const { attributes, innerBlocks = [] } = props;
  const { title, hideTitle = false, customDataTabTitle, gap = 6, itemSeparatorStyle } = attributes;
  const [selected, setSelected] = useState(0);
  const entries = toList(attributes.customData);
  const items: unknown[] = entries.length > 0 ? entries : innerBlocks;
  const titlePath = entries.length > 0 ? customDataTabTitle : 'attributes.title';
  const content =
    entries.length > 0
      ? { innerBlocks, customBlockData: entries[selected] }
      : { innerBlocks: innerBlocks[selected]?.innerBlocks };

  return (
    <View style={attributes.blockContainerStyle}>
      {title && !hideTitle ? (
        <ThemeText
          size="md"
          fontFamily="medium"
          accessibilityRole="header"
          style={[styles.title, attributes.blockTitleTextStyle]}
        >
          {title}
        </ThemeText>
      ) : null}
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        role="tablist"
        contentContainerStyle={[styles.strip, attributes.tabContainerStyle]}
      >
        {items.map((item, index) => (
          <View key={index} style={styles.place}>
            {index > 0 && <View style={[{ width: Number(gap) || 0 }, itemSeparatorStyle]} />}
            <BasicTab
              label={tabLabel(item, titlePath, index)}
              leftIcon={tabIcon(item, 'leftIcon')}
              rightIcon={tabIcon(item, 'rightIcon')}
              isSelected={index === selected}
              onPress={() => setSelected(index)}
              attributes={attributes}
            />
          </View>
        ))}
      </ScrollView>
      <View style={attributes.dataContainerStyle}>
        {/* What one tab holds keeps nothing of what another one held. */}
        <InnerBlocks key={selected} BlocksView={props.BlocksView} onAction={props.onAction} {...content} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  title: { paddingHorizontal: 12, paddingVertical: 8 },
  strip: { flexGrow: 1, justifyContent: 'center', alignItems: 'center' },
  place: { flexDirection: 'row' },
});
