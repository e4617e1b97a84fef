import type { BlockViewProps } from '@plovista/app/types';
import { StyleSheet, View } from 'react-native';
import { ThemeText } from '../text/ThemeText';

/** HTML on a page. */
export const Html = ({ attributes }: BlockViewProps<{ content?: string }>) => (
  <View style={styles.frame}>
    <ThemeText html>{attributes.content}</ThemeText>
  </View>
);

const styles = StyleSheet.create({ frame: { paddingHorizontal: 15, paddingVertical: 5 } });
