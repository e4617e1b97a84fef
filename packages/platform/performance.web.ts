/** In a browser the measures go to its own performance timeline, where the developer tools show them. */
class Measure {
  private readonly attributes: Record<string, string> = {};
  /**
   * Set here as well, so a measure that is stopped without start() still has a beginning.
   */
  private started = performance.now();

  constructor(private readonly name: string) {}

  async start(): Promise<null> {
    this.started = performance.now();
    return null;
  }

  putAttribute(name: string, value: string): void {
    this.attributes[name] = value;
  }

  async stop(): Promise<null> {
    // With a start and no end, the entry runs from the last start() up to this call. The browser
    // clones the attributes here, so one that is put after stop() doesn't reach this entry.
    performance.measure(this.name, { start: this.started, detail: this.attributes });
    return null;
  }
}

/**
 * Stands in for the phone's service object: the functions below take it and ignore it.
 */
const service = {};

export const getPerformance = (_app?: unknown) => service;
export const initializePerformance = async (_app: unknown, _options?: unknown) => service;
export const trace = (_service: unknown, name: string) => new Measure(name);
export const newScreenTrace = (_service: unknown, name: string) => new Measure(name);
/**
 * The method leads, so a GET of /cart is listed as "GET /cart".
 */
export const httpMetric = (_service: unknown, url: string, method: string) => new Measure(`${method} ${url}`);

export async function startScreenTrace(_service: unknown, name: string): Promise<Measure> {
  const measure = new Measure(name);
  await measure.start();
  return measure;
}
