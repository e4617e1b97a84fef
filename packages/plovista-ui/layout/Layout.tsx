import { useStyles } from '@plovista/app/theme/styleSheet';
import { LoadingSkeleton } from '@plovista/app/ui/LoadingSkeleton';
import { usePluginStore } from '@plovista/core/plugins/store';
import type { ReactNode } from 'react';
import { ActivityIndicator, StyleSheet, View, type ViewProps } from 'react-native';

export interface LayoutProps extends ViewProps {
  /** Shows outlines of the content in its place. */
  loading?: boolean;
  loadingComponent?: (() => ReactNode) | null;
  /** The shape of the outlines. */
  loadingLayout?: string;
}

/** A container, with a placeholder while its content loads. */
export function Layout({ loading, loadingComponent, loadingLayout, children, ...viewProps }: LayoutProps) {
  const { theme } = useStyles();
  const showsSpinner = usePluginStore(
    (state) => state.plugins['app-branding']?.settings?.defaultLoadingStyle,
  );
  if (!loading) return <View {...viewProps}>{children}</View>;
  if (typeof loadingComponent === 'function') return loadingComponent();
  if (showsSpinner) {
    return (
      <View style={styles.spinner}>
        <ActivityIndicator size="small" color={theme.colors.text} />
      </View>
    );
  }
  return (
    <View {...viewProps}>
      <LoadingSkeleton type={loadingLayout} />
    </View>
  );
}

const styles = StyleSheet.create({ spinner: { flex: 1, justifyContent: 'center' } });
