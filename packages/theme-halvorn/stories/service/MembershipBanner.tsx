import { StyleSheet, View } from 'react-native';
import type { StorySectionProps } from '../StoryPageList';

/** The way to the programme, for those who are not in it yet. */
export const MembershipBanner = ({
  BlockItemRender,
  onAction,
}: Pick<StorySectionProps, 'BlockItemRender' | 'onAction'>) => (
  <View style={styles.frame}>
    <BlockItemRender
      block={{ name: 'halvorn/membership-product-card', attributes: {} }}
      onAction={onAction}
    />
  </View>
);

const styles = StyleSheet.create({ frame: { paddingTop: 40 } });
