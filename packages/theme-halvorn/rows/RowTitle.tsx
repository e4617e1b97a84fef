import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { HvnStyleTokens } from '../tokens/HvnStyleTokens';
import { HvnText, type HvnTextProps } from '../ui/HvnText';

const { spacing } = HvnStyleTokens;

export interface RowTitleProps extends Pick<HvnTextProps, 'face' | 'size' | 'style'> {
  children?: string;
}

/** What a row is called. */
export const RowTitle = ({ face = 'semiBold', size = 22, style, children }: RowTitleProps) => (
  <HvnText role="heading" face={face} size={size} style={style}>
    {children}
  </HvnText>
);

/** The line above a row: its title, if it has one, and at the other end the way to all of it. */
export const RowHeader = ({ title, children }: { title?: string; children?: ReactNode }) => (
  <View style={styles.line}>
    {title ? <RowTitle style={styles.title}>{title}</RowTitle> : <View />}
    {children}
  </View>
);

const styles = StyleSheet.create({
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: spacing.base,
    paddingVertical: spacing.small,
  },
  title: { maxWidth: '65%' },
});
