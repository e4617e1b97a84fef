import { addFilter, applyFilters } from '../hooks/bus';
import { activateAllPlugins, activatePlugins } from '../plugins/directActivation';
import { actions } from './actions';
import { blocks } from './blocks';
import { customPages } from './customPages';
import { dataSourceConfig, dataStore } from './dataSources';
import { pages } from './pages';
import { listAllPlugins, registerPlugin, registerRemotePlugin } from './plugins';
import { routes } from './routes';
import { toolBarIcons } from './toolBarIcons';
import { transforms } from './transforms';

const plugins = { listAllPlugins, activateAllPlugins, activatePlugins, registerPlugin, registerRemotePlugin };

/** The one entry to all registries. Code that is downloaded at run time finds it as the global `___plovista`. */
export const plovista = {
  pages,
  inAppPages: pages,
  registerDataSource: dataStore.registerDataSource,
  getAllDataSources: dataStore.getAllDataSources,
  actions,
  transforms,
  addFilter,
  applyFilters,
  blocks,
  dataStore,
  dataSourceConfig,
  toolBarIcons,
  plugins,
  routes,
  customPages,
  ...plugins,
};

declare global {
  var ___plovista: typeof plovista | undefined;
}

export function publishPlatform(): void {
  globalThis.___plovista = plovista;
}
