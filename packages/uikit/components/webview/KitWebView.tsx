import { PlovistaWebView } from '@plovista/ui/webview/PlovistaWebView';
import type { ComponentProps } from 'react';

interface KitWebViewProps extends Omit<ComponentProps<typeof PlovistaWebView>, 'mediaWaits'> {
  /** With it, sound and film wait for a tap. */
  url?: string;
}

/** A web page in a block. */
export const KitWebView = ({ url, ...props }: KitWebViewProps) => (
  <PlovistaWebView {...props} mediaWaits={Boolean(url)} />
);
