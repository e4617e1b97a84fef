export const out = 'out';

interface Garment {
  /** What may have become of it. Who was not told what came of a change knows of two ways. */
  states: Set<string>;
  /** The phones that alone know of that, until one of them has met the shop again. */
  knownBy?: string[];
}

/** What shows in a bag or an order: the state of each garment, by its name. */
export type Shown = Map<string, string>;

/** What a shopper wants of a bag: what was confirmed, and what was last seen in it. */
export class Wishes {
  private readonly garments = new Map<string, Garment>();

  /** A change of a garment, on a phone or in the web store, that was confirmed or may have been made. */
  change(name: string, change: (state: string) => string, isConfirmed: boolean, phone?: string): void {
    const before = [...(this.garments.get(name)?.states ?? [out])];
    const after = before.map(change);
    this.garments.set(name, {
      states: new Set(isConfirmed ? after : [...before, ...after]),
      knownBy: phone ? [phone] : undefined,
    });
  }

  sell(name: string): void {
    this.garments.set(name, { states: new Set([out]) });
  }

  /** It leaves each bag that the shop looks at before it has more of it. */
  sellOut(name: string): void {
    this.garments.get(name)?.states.add(out);
  }

  /** Nobody can tell what has become of these, or only this phone will, once it has met the shop again. */
  doubt(shown: Shown, phone?: string): void {
    for (const [name, state] of shown)
      this.garments.set(name, {
        states: new Set([out, state, ...(this.garments.get(name)?.states ?? [])]),
        knownBy: phone ? [phone] : [],
      });
  }

  /** The bag of a guest who logs in. */
  takeOver(others: Wishes, phone: string): void {
    for (const [name, { states }] of others.garments)
      if (!others.lacks(name)) this.garments.set(name, { states, knownBy: [phone] });
    others.garments.clear();
  }

  /** Another bag is the customer's now. These phones have what was in the one before. */
  keepOn(phones: string[]): void {
    for (const garment of this.garments.values()) garment.knownBy ??= phones;
  }

  isKnownOn(name: string, phone: string): boolean {
    return this.garments.get(name)?.knownBy?.includes(phone) !== false;
  }

  allows(name: string, state: string): boolean {
    return (this.garments.get(name)?.states ?? new Set([out])).has(state);
  }

  /** Whether it is certain that the bag has none of this. */
  lacks(name: string): boolean {
    const states = this.garments.get(name)?.states;
    return !states || (states.size === 1 && states.has(out));
  }

  names(): string[] {
    return [...this.garments.keys()];
  }

  /** What is wrong with a bag that shows these garments. */
  compare(shown: Shown, phone: string, names = [...new Set([...this.names(), ...shown.keys()])]): string[] {
    return names.flatMap((name) => {
      const state = shown.get(name) ?? out;
      if (this.allows(name, state) || !this.isKnownOn(name, phone)) return [];
      return `${name} is ${state}, not ${[...(this.garments.get(name)?.states ?? [out])].join(' or ')}`;
    });
  }

  /** From now on, the shopper relies on what the bag has shown, and the shop knows what this phone does. */
  see(shown: Shown, phone: string): void {
    for (const name of this.names())
      if (this.isKnownOn(name, phone)) this.garments.set(name, { states: new Set([shown.get(name) ?? out]) });
  }

  /** A bag has left a phone that could not save it. Of what nobody else knows of, anything may be left. */
  leave(phone: string): void {
    for (const garment of this.garments.values())
      if (garment.knownBy?.includes(phone)) {
        garment.knownBy = [];
      }
  }

  /** The shop has forgotten the bag. What is left of it are the copies on phones. */
  forget(copies: Map<string, Shown>): void {
    for (const [name, garment] of this.garments) {
      const held = [...copies].map(([phone, shown]) => [phone, shown.get(name) ?? out] as const);
      const knowing = held.filter(
        ([phone, state]) => garment.states.has(state) && (state !== out || this.isKnownOn(name, phone)),
      );
      if (knowing.length === 0)
        for (const [, state] of [...held, ['', out] as const]) garment.states.add(state);
      garment.knownBy = knowing.length > 0 ? knowing.map(([phone]) => phone) : undefined;
    }
  }
}
