import type { BlockViewProps } from '@plovista/app/types';
import { usePageState } from '@plovista/core/state/pageState';
import type { BlockRecord } from '@plovista/core/types';
import { ActionBar, type ActionBarAttributes } from '@plovista/ui/rows/ActionBar';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

/** How a page describes the row. */
export const socialLoginRow = (
  name: string,
  clientId: string,
  title: string,
  backgroundColor: string,
  action: string,
): BlockRecord & { attributes: ActionBarAttributes } => ({
  name,
  clientId,
  attributes: {
    title,
    imageResize: 'contain',
    loading: false,
    fontColor: '#ffffff',
    containerStyle: { backgroundColor, marginHorizontal: 12, marginBottom: 6, borderRadius: 0 },
    plovistaAction: { action },
  },
});

interface SocialLoginRowProps extends Pick<BlockViewProps<ActionBarAttributes>, 'onAction' | 'clientId'> {
  row: BlockRecord & { attributes: ActionBarAttributes };
  /** The flag of the page that is set while the login runs. */
  flag: string;
  /** The service's mark. */
  mark: ReactNode;
  size: number;
}

/** Offers the login by another service, under its mark and in its colour. */
export function SocialLoginRow({ row, flag, mark, size, onAction, clientId }: SocialLoginRowProps) {
  const isLoading = usePageState((state) => state[flag] === true);
  return (
    <ActionBar
      attributes={{ ...row.attributes, loading: isLoading }}
      clientId={clientId}
      picture={
        <View style={styles.picture}>
          <View style={[styles.disc, { width: size, height: size }]}>{mark}</View>
        </View>
      }
      onAction={onAction}
    />
  );
}

const styles = StyleSheet.create({
  // Titles below each other begin in one line, whatever the size of the mark.
  picture: { width: 30, alignItems: 'center' },
  // The marks have colours of their own, which the row's would swallow.
  disc: { alignItems: 'center', justifyContent: 'center', borderRadius: 99, backgroundColor: '#FFFFFF' },
});
