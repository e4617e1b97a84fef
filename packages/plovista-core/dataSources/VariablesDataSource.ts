/** Gives its parameters back, so a page can hand its own values to a block that expects a data source. */
export class VariablesDataSource {
  getData(params: unknown): unknown {
    return params;
  }
}
