import { blocks } from '@plovista/core/registries/blocks';
import { registerMessageAction } from './message/showMessage';
import { AutoHeightWebViewBlock } from './webview/AutoHeightWebViewBlock';
import { PlovistaWebView } from './webview/PlovistaWebView';

export function registerUiKit(): void {
  registerMessageAction();
  blocks.registerBlockTypes([
    { name: 'plovista/webview', View: PlovistaWebView },
    { name: 'plovista/auto-height-webview', View: AutoHeightWebViewBlock },
  ]);
}
