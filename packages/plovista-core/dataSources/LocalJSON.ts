/** Gives the data that stands as a JSON text in its configuration. */
export class LocalJSON {
  static configSchema = { type: 'object', properties: { JsonData: { type: 'string' } } };

  static formSchema = {
    type: 'object',
    properties: { methodName: { type: 'string', enum: ['getData'] }, params: { type: 'string' } },
  };

  constructor(private readonly config: { JsonData?: string }) {}

  getData(): unknown {
    return JSON.parse(this.config.JsonData ?? '');
  }
}
