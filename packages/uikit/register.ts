import { loadKitBlockViews } from './components/loadKitBlockViews';

/** Comes before plug-ins and themes, which may replace what pages name of this kit. */
export function registerUiKit(): void {
  loadKitBlockViews();
}
