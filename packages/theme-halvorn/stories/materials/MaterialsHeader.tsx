import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import type { ThemeSetting } from '../../settings';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { TitlePicture } from '../TitlePicture';

const { color, spacing } = HvnStyleTokens;

interface MaterialsHeaderProps {
  setting: ThemeSetting;
  title: string;
  titleStyle: StyleProp<ViewStyle>;
  /** What there is to say before the entries begin. */
  children: ReactNode;
}

/** The title above a list of what garments are made of. */
export const MaterialsHeader = ({ setting, title, titleStyle, children }: MaterialsHeaderProps) => (
  <View style={styles.frame}>
    <TitlePicture setting={setting} title={title} style={titleStyle} />
    <View style={styles.texts}>{children}</View>
  </View>
);

/** The line below a header and below each mill. */
export const rule = { borderBottomWidth: 1, borderColor: `${color.lightText}33` };

const styles = StyleSheet.create({
  frame: { ...rule, marginHorizontal: spacing.md, paddingTop: 80, paddingBottom: spacing.xl },
  texts: { maxWidth: '86%' },
});
