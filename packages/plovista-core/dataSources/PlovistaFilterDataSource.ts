import { applyFiltersByName } from '../hooks/bus';

/** Gives what a filter of the hook bus makes of an input. */
export class PlovistaFilterDataSource {
  async getData({ filterName, input }: { filterName: string; input?: unknown }): Promise<unknown> {
    return applyFiltersByName(filterName, input);
  }
}
