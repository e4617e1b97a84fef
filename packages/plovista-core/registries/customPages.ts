import { addFilter } from '../hooks/bus';
import { type Registration, type Registry, readRegistry } from './registry';

/** A page that a navigator of its own draws, such as a swipe page; `type` names the navigator. */
export interface CustomPage {
  name: string;
  type: string;
  page: unknown;
}

type PagesByType = Registry<Registry<unknown>>;

declare module '../hooks/points' {
  interface Filters {
    'plovista-custom-app-pages': Registration<Registry<unknown>>;
  }
}

const hook = 'plovista-custom-app-pages';

function write(entries: PagesByType, { name, type, page }: CustomPage): void {
  const pagesOfType = entries[type] ?? {};
  pagesOfType[name] = page;
  entries[type] = pagesOfType;
}

export const customPages = {
  registerPage(page: CustomPage, priority = 10): void {
    const add = (entries: PagesByType) => {
      write(entries, page);
      return entries;
    };
    addFilter(hook, 'pages', add, priority);
  },

  registerPages(list: CustomPage[]): void {
    addFilter(hook, 'pages', (entries) => {
      for (const page of list) write(entries, page);
      return entries;
    });
  },

  getPages: (type: string): Registry<unknown> => readRegistry(hook)[type] ?? {},

  getPage: (type: string, name: string): unknown => customPages.getPages(type)[name],
};
