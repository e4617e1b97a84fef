import { addFilter } from '@plovista/core/hooks/bus';
import { serviceUrl } from '@plovista/platform/endpoints';

/** Gives sizes a chart, as a plug-in for size charts does for a real shop. */
export function registerDemoSizeChart(): void {
  addFilter('custom-size-chart-variation', 'demo', () => [{ name: 'Size' }]);
  addFilter('custom-size-chart-url', 'demo', () => `${serviceUrl('plovista')}/web/sizes`);
}
