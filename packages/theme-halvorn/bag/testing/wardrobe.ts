import type { createRandom } from '@plovista/shopify/testing/chance';
import type { Variant } from '../../../../local-backend/shopify/catalogue/records';

export interface Garment {
  name: string;
  id: string;
  hem: string;
}

/** What the shoppers of a play can want: a new garment each time, or the same few again and again. */
export class Wardrobe {
  /** Garments that were bought. Some shoppers want the same again. */
  readonly sold = new Map<string, Garment>();
  /** Those of the few that nobody is just adding. */
  private readonly few: Garment[] = [];
  private made = 0;
  /** What each garment is made of. */
  private readonly variantOf = new Map<string, string>();

  constructor(
    private readonly variants: Variant[],
    private readonly random: ReturnType<typeof createRandom>,
    few = 0,
  ) {
    while (this.few.length < few) this.few.push({ ...this.makeNew(), hem: 'plain' });
  }

  /** Each is of another product. */
  makeNew() {
    this.made += 1;
    const variant = this.variants[this.made % this.variants.length];
    if (!variant) throw new Error('The shop sells nothing');
    const name = `g${this.made}`;
    this.variantOf.set(name, variant.id);
    return { name, id: variant.id, handle: variant.product.handle };
  }

  /** What comes of a variant. */
  namesOf = (id: string): string[] =>
    [...this.variantOf.keys()].filter((name) => this.variantOf.get(name) === id);

  /** Now and then something that was bought. */
  takeSold(isFree: (garment: Garment) => boolean): Garment | undefined {
    const free = [...this.sold.values()].filter(isFree);
    return free.length > 0 && this.random.chance(0.3) ? this.random.pick(free) : undefined;
  }

  /** One of the few, until it is put back. */
  takeOfFew(isFree: (garment: Garment) => boolean): Garment | undefined {
    const free = this.few.filter(isFree);
    if (free.length === 0) return undefined;
    const chosen = this.random.pick(free);
    this.few.splice(this.few.indexOf(chosen), 1);
    return chosen;
  }

  putBack(garment: Garment): void {
    this.few.push(garment);
  }
}
