import { usePluginStore } from '@plovista/core/plugins/store';
import type { InAppPageRecord } from '@plovista/core/types';
import type { ComponentType, ReactNode } from 'react';
import { ActivityIndicator, View, type ViewProps } from 'react-native';
import { createStyleSheet, useStyles } from '../theme/styleSheet';
import type { BlocksViewProps, OnAction } from '../types';
import { LoadingSkeleton } from './LoadingSkeleton';

let BlocksView: ComponentType<BlocksViewProps> = () => null;

/** The page body draws lists, and lists stand in this layout: so the body is handed in, once, before the first screen. */
export function provideBlocksView(view: ComponentType<BlocksViewProps>): void {
  BlocksView = view;
}

export interface StatusLayoutProps extends ViewProps {
  loading?: boolean;
  /** What went wrong, or just that something did. */
  error?: unknown;
  empty?: boolean;
  blank?: boolean;
  /** The skeleton's shape. */
  loadingLayout?: string;
  /** Draws a loading view of the caller's own. */
  loadingComponent?: () => ReactNode;
  errorText?: string;
  emptyText?: string;
  /** The text of the blank state. */
  message?: string;
  iconName?: string;
  showEmptyView?: boolean;
  onErrorRetry?: () => void;
  emptyRetry?: () => void;
  onAction?: OnAction;
  children?: ReactNode;
}

const refuseAction: OnAction = async () => {
  console.log('Action cannot be performed');
  return undefined;
};

/** Shows a page or a list, or in its place that it is loading, has failed, or has nothing to show. */
export function StatusLayout({
  loading = false,
  error = false,
  empty = false,
  blank = false,
  loadingLayout = 'normal',
  loadingComponent,
  errorText = 'Something went wrong',
  emptyText = 'No items',
  message,
  iconName,
  showEmptyView = true,
  onErrorRetry,
  emptyRetry,
  onAction = refuseAction,
  style,
  children,
  ...otherProps
}: StatusLayoutProps) {
  if (loading) {
    return typeof loadingComponent === 'function' ? (
      loadingComponent()
    ) : (
      <Loading layout={loadingLayout} {...otherProps} />
    );
  }

  if (error || empty || blank) {
    const attributes = {
      error: error ? describeError(error, errorText) : undefined,
      errorText,
      iconName,
      empty,
      showEmptyView,
      onErrorRetry,
      blank,
      message,
      emptyText,
      emptyRetry,
      otherProps,
      // An error's text comes from elsewhere and is no template.
      ___excludeParsing: ['error', 'otherProps'],
    };
    const page: InAppPageRecord = { blocks: [{ name: 'plovista/error-block', attributes }] };
    return <BlocksView inAppPage={page} onAction={onAction} />;
  }

  return (
    <View style={style} {...otherProps}>
      {children}
    </View>
  );
}

/** The error block goes by the fields of the error, which an `Error` or a mere flag does not have. */
function describeError(error: unknown, errorText: string): { message: string; code?: unknown } {
  if (typeof error === 'string') return { message: error };
  const { message, code } = error as { message?: unknown; code?: unknown };
  return { message: typeof message === 'string' ? message : errorText, code };
}

function Loading({ layout, ...viewProps }: ViewProps & { layout: string }) {
  const { styles, theme } = useStyles(styleSheet);
  const showsSpinner = usePluginStore(
    (state) => state.plugins['app-branding']?.settings?.defaultLoadingStyle,
  );
  if (showsSpinner) {
    return (
      <View style={styles.spinner}>
        <ActivityIndicator size="small" color={theme.colors.text} />
      </View>
    );
  }
  return (
    <View style={styles.skeleton} {...viewProps}>
      <LoadingSkeleton type={layout} />
    </View>
  );
}

const styleSheet = createStyleSheet(({ colors }) => ({
  skeleton: { flexGrow: 1 },
  spinner: { flex: 1, justifyContent: 'center', backgroundColor: colors.pageBackground },
}));
