import type { ActionRecord, UnknownRecord } from '@plovista/core/types';
import { openAccount } from '../../../../local-backend/shopify/customers/account';
import { saveBag } from '../../../../local-backend/shopify/customers/savedBag';
import type { OrderLine } from '../../../../local-backend/shopify/orders/order';
import { garmentsIn, readMark } from './garments';
import { Phone } from './phone';
import { type Garment, Wardrobe } from './wardrobe';
import { out, type Shown, Wishes } from './wishes';
import { createWorld, pass, plenty } from './world';

/** A phone with what its shopper knows. */
interface Holder {
  phone: Phone;
  /** What was put into the bag before anybody logged in. */
  guests: Wishes;
  /** What a guest has paid, as long as the phone could not find out. */
  unseen?: Shown;
}

type Step = (holder: Holder) => Promise<void>;

const people = ['ada@home.example', 'ben@home.example'];
const password = 'linen-and-tea';
const hems = ['plain', 'cuffed', 'raw'];

const attributesOf = (name: string, hem: string) => [
  { key: 'name', value: name },
  { key: 'hem', value: hem },
  { key: '_timestamp', value: String(Date.now()) },
];

/** Shoppers with two phones, who do whatever comes to their minds. */
class Play {
  readonly world: ReturnType<typeof createWorld>;
  readonly story: string[] = [];
  isWrong = false;
  private readonly phones: Holder[];
  /** What each customer wants, by their id. */
  private readonly bags = new Map<string, Wishes>();
  /** In some plays, one customer wants the same one or two garments again and again, on both phones. */
  private readonly isNarrow: boolean;
  /** In others, garments sell out and come back, and apps sleep for long. */
  private readonly isLong: boolean;
  private readonly wardrobe: Wardrobe;

  constructor(seed: number) {
    this.isNarrow = seed % 4 === 0;
    this.isLong = seed % 4 === 2;
    this.world = createWorld(seed);
    const { shop, send, random, line } = this.world;
    line.isSilent = seed % 4 === 3;
    const variants = shop.products.flatMap((product) => product.variants.slice(0, 1));
    for (const variant of variants) variant.stock = plenty;
    this.wardrobe = new Wardrobe(variants, random, this.isNarrow ? 1 + ((seed / 4) % 2) : 0);
    for (const email of people) {
      const { id } = openAccount(shop, { email, password, firstName: 'A', lastName: 'B' });
      this.bags.set(id, new Wishes());
    }
    this.phones = ['A', 'B'].map((name) => ({ phone: new Phone(name, send), guests: new Wishes() }));
  }

  private tell(what: string): void {
    const sent = this.world.requests.splice(0);
    if (sent.length > 0) this.story.push(`      ${sent.join(', ')}`);
    this.story.push(what);
  }

  private blame(what: string): void {
    this.tell(`!!! ${what}`);
    this.isWrong = true;
  }

  /** The bag that a phone shows. After a login has run out, it is still that of its customer. */
  private bagOf({ phone, guests }: Holder): Wishes {
    return this.bags.get(phone.app?.owner() ?? '') ?? guests;
  }

  private isLoggedIn = ({ app }: Phone): boolean => this.world.shop.sessions.has(app?.token() ?? '');

  private async start({ phone }: Holder): Promise<void> {
    const started = phone.start();
    await pass(500);
    await started;
  }

  private restart = async (holder: Holder): Promise<void> => {
    this.tell(`${holder.phone.name} ends and starts`);
    holder.phone.end();
    await pass(this.world.random.upTo(3000));
    await this.start(holder);
  };

  /** Gives what an action gives, if that comes in time. */
  private async run({ phone }: Holder, action: ActionRecord, patience = 20_000) {
    let answer: { result?: UnknownRecord } | undefined;
    phone.app?.run(action).then(
      (result) => {
        answer = { result };
      },
      (error) => {
        answer = { result: { status: 'fail', message: String(error) } };
      },
    );
    for (let waited = 0; waited < patience && !answer; waited += 200) await pass(200);
    return answer;
  }

  /** Looks into the bag at rest, when all must be right. */
  private look = async (holder: Holder): Promise<void> => {
    const { phone } = holder;
    await this.world.withoutLosses(async () => {
      phone.app?.goHome();
      await pass(8000);
      phone.app?.openBag();
      await pass(4000);
    });
    const shown = garmentsIn(phone.app?.lines());
    this.tell(`${phone.name} (${phone.app?.customer() ?? 'a guest'}) sees ${JSON.stringify([...shown])}`);
    // Whose login has ended sees only what this phone knows.
    if (phone.app?.owner() && !phone.app.customer()) return;
    const bag = this.bagOf(holder);
    // What was bought may show on a phone that could not know. It is right to go as soon as another one tells.
    for (const name of this.wardrobe.sold.keys()) if (!shown.has(name)) bag.sell(name);
    for (const fault of bag.compare(shown, phone.name)) this.blame(fault);
    bag.see(shown, phone.name);
    holder.unseen = undefined;
  };

  /** Changes a garment. Some end the app before they have an answer. Tells whether it was made, if anything was said. */
  private async change(
    holder: Holder,
    name: string,
    next: (state: string) => string,
    action: ActionRecord,
  ): Promise<boolean | undefined> {
    const { random } = this.world;
    const isHasty = random.chance(0.08);
    const answer = await this.run(holder, action, isHasty ? random.upTo(1500) : undefined);
    const isMade = answer && (!answer.result || answer.result.status === 'success');
    // A bag that is begun after a login has ended is nobody's.
    this.bagOf(holder).change(name, next, Boolean(isMade), holder.phone.name);
    const outcome = answer ? (isMade ? 'made' : 'failed') : 'no answer';
    this.tell(`${holder.phone.name} ${name} → ${next('0')}: ${outcome}`);
    if (isHasty) await this.restart(holder);
    return isHasty ? undefined : isMade;
  }

  /** Something that was there before, and that no bag is to have just now. */
  private chooseAgain(holder: Holder): Garment | undefined {
    const { name: phone, app } = holder.phone;
    const bags = [...this.bags.values(), ...this.phones.map(({ guests }) => guests)];
    const isFree = ({ name }: Garment) => bags.every((bag) => bag.lacks(name));
    const shown = garmentsIn(app?.lines());
    const chosen = this.isNarrow
      ? // The phone may still show it: another one has bought it, or taken it out.
        this.wardrobe.takeOfFew((one) => isFree(one) && this.bagOf(holder).isKnownOn(one.name, phone))
      : this.wardrobe.takeSold((one) => isFree(one) && !shown.has(one.name));
    if (!chosen) return undefined;
    this.wardrobe.sold.delete(chosen.name);
    for (const { unseen } of this.phones) unseen?.delete(chosen.name);
    return chosen;
  }

  /** Adds a garment, and the same again when the shopper reads that this has failed. */
  private add = async (holder: Holder, tries = 3): Promise<void> => {
    const { random } = this.world;
    const again = this.chooseAgain(holder);
    if (this.isNarrow && !again) return;
    const garment = again ?? { ...this.wardrobe.makeNew(), hem: random.pick(hems) };
    const { name, id, hem } = garment;
    const put = () => {
      const variant = { node: { id } };
      const params = { variant, quantity: 1, customAttributes: attributesOf(name, hem) };
      return this.change(holder, name, () => `1 ${hem}`, { action: 'ADD_TO_CART_V2', params });
    };
    for (let left = tries; left > 0 && (await put()) === false && random.chance(0.7); left -= 1);
    if (this.isNarrow) this.wardrobe.putBack(garment);
  };

  private editWhatIsThere = async (holder: Holder): Promise<void> => {
    await this.look(holder);
    await this.edit(holder);
  };

  private edit = async (holder: Holder): Promise<void> => {
    const { random } = this.world;
    const { name: phone, app } = holder.phone;
    const chosen = app?.lines().length ? random.pick(app.lines()) : undefined;
    const name = chosen && readMark(chosen, 'name');
    const bag = this.bagOf(holder);
    // Nobody changes here what he has just changed or taken out on the other phone.
    if (!name || bag.allows(name, out) || !bag.isKnownOn(name, phone)) return;
    const { id: lineItemId, quantity } = chosen;
    if (quantity === 0) return;
    const update = (params: UnknownRecord, next: (state: string) => string) =>
      this.change(holder, name, next, { action: 'UPDATE_CART_V2', params: { lineItemId, ...params } });
    const hem = random.pick(hems);
    const count = random.upTo(4);
    if (random.chance(0.4)) {
      await update({ quantity, customAttributes: attributesOf(name, hem) }, () => `${quantity} ${hem}`);
    } else {
      await update({ quantity: count }, (state) => (count ? state.replace(/^\d+/, String(count)) : out));
    }
  };

  /** Opens the bag and its checkout, maybe while a garment is on its way, and maybe pays. */
  private buy = async (holder: Holder): Promise<void> => {
    const { random } = this.world;
    const { phone } = holder;
    // With the bag open, who adds the same again wants two.
    const adding = random.chance(0.2) ? this.add(holder, 1) : undefined;
    phone.app?.openBag();
    await pass(300 + random.upTo(1500));
    const { app } = phone;
    const answer = await this.run(holder, { action: 'START_CHECKOUT' });
    if (!answer && phone.app === app) this.blame(`${phone.name}'s checkout neither opens nor says why`);
    const url = phone.app?.takeCheckout();
    const shown = garmentsIn(phone.app?.lines());
    await adding;
    this.tell(`${phone.name}'s checkout ${url ? 'opens' : 'stays closed'}`);
    if (!url) return;
    // Much can happen before the shopper pays.
    const between = [this.goHome, this.shopInWeb, this.changeOther];
    if (this.isLong) between.push(this.sleep, this.turnStock);
    const isSlow = random.chance(0.3);
    if (isSlow) {
      await random.pick(between)(holder);
      await pass(random.upTo(8000));
    }
    if (random.chance(0.7)) await this.pay(holder, url, isSlow ? new Map() : shown, isSlow);
  };

  /** On another phone that is the same customer's or not. */
  private changeOther = async (holder: Holder): Promise<void> => {
    const other = this.phones.find((one) => one !== holder);
    const edit = this.isNarrow ? this.editWhatIsThere : this.edit;
    if (other) await this.world.random.pick([this.add, edit, this.goHome])(other);
  };

  private async pay(holder: Holder, url: string, shown: Shown, isSlow: boolean): Promise<void> {
    const { random } = this.world;
    const { phone } = holder;
    const bag = this.bagOf(holder);
    const isTold = random.chance(0.4);
    // Of an order that nobody was told of, the bag can't know before it shows.
    const canGrow = this.isNarrow && !isSlow && this.isLoggedIn(phone);
    const isLate = (isTold || canGrow) && this.world.line.losses === 0 && random.chance(0.5);
    const lines = this.world.pay(url, phone.app?.customer(), isLate);
    const sold = garmentsIn(lines);
    for (const line of lines) {
      const name = readMark(line, 'name');
      this.wardrobe.sold.set(name, { name, id: line.variant.id, hem: readMark(line, 'hem') });
    }
    this.tell(`${phone.name} pays for ${JSON.stringify([...sold])}`);
    // On a good line, the shopper pays for all that is wanted; else for all that the phone shows.
    const isWhole = !isSlow && this.world.line.losses === 0 && phone.app?.owner() === phone.app?.customerId();
    const missing = bag.names().filter((name) => !sold.has(name) && (isWhole || shown.has(name)));
    const paid = new Map([...missing.map((name) => [name, out] as const), ...sold]);
    for (const fault of bag.compare(paid, phone.name, [...paid.keys()])) this.blame(`sold: ${fault}`);
    for (const name of sold.keys()) bag.sell(name);
    // The customer's other phone can't know what was bought after the login has ended.
    if (phone.app?.owner() && !phone.app.customer()) bag.doubt(sold);
    if (isTold) {
      this.tell(`and reads the thanks${isLate ? ', long before the order shows' : ''}`);
      await this.run(holder, { action: 'SET_ORDER_COMPLETE' });
      return;
    }
    if (isLate) {
      await this.takeMore(holder, lines);
      return;
    }
    if (!phone.app?.customer()) holder.unseen = sold;
    if (random.chance(0.5)) await this.restart(holder);
    else phone.app?.openBag();
  }

  /** Wants one more of a garment, in a bag that still shows though it was paid. That one is left once the order shows. */
  private async takeMore(holder: Holder, sold: readonly OrderLine[]): Promise<void> {
    const line = this.world.random.pick(holder.phone.app?.lines() ?? []);
    const name = line && readMark(line, 'name');
    const paid = sold.find((one) => readMark(one, 'name') === name);
    // The shop's clock counts seconds.
    await pass(1500);
    if (name && paid) {
      const params = { lineItemId: line.id, quantity: paid.quantity + 1 };
      const left = `1 ${readMark(paid, 'hem')}`;
      this.wardrobe.sold.delete(name);
      await this.change(holder, name, () => left, { action: 'UPDATE_CART_V2', params });
    }
    await pass(60_000);
    await this.look(holder);
  }

  private async enter(holder: Holder, email?: string): Promise<void> {
    const { phone, guests } = holder;
    if (phone.app?.customer()) return;
    const former = this.bags.get(phone.app?.owner() ?? '');
    await this.run(holder, { action: 'LOGIN_USER', params: { username: email, password } });
    const own = this.bags.get(phone.app?.owner() ?? '');
    if (former !== own) former?.leave(phone.name);
    own?.takeOver(guests, phone.name);
    this.tell(`${phone.name} logs in: ${phone.app?.customer()}`);
  }

  private logIn = (holder: Holder): Promise<void> =>
    this.enter(holder, people[this.world.random.chance(0.8) ? 0 : 1]);

  /** Nobody can save a bag on a line that stays bad. */
  private logOut = async (holder: Holder): Promise<void> => {
    const { phone } = holder;
    if (!phone.app?.customer()) return;
    const bag = this.bagOf(holder);
    const canSave = this.isLoggedIn(phone);
    const leaving = this.run(holder, { action: 'LOGOUT' });
    await pass(1500);
    await this.world.withoutLosses(() => leaving);
    if (!canSave) bag.leave(phone.name);
    this.tell(`${phone.name} logs out`);
  };

  /** The phone learns of it with its next question. */
  private endLogin = async ({ phone }: Holder): Promise<void> => {
    if (this.world.shop.sessions.delete(phone.app?.token() ?? '')) this.tell(`${phone.name}'s login ends`);
  };

  /** So long that the shop forgets every bag. */
  private wait = async (): Promise<void> => {
    await pass(5000);
    this.tell('weeks pass');
    this.world.forgetBags();
    for (const [id, bag] of this.bags) {
      // A bag that was sold is no copy, though it may still show a garment that is wanted again.
      const copies = this.phones.filter(
        ({ phone }) => phone.app?.owner() === id && !this.world.sold.has(phone.app.cartId()),
      );
      bag.forget(new Map(copies.map(({ phone }) => [phone.name, garmentsIn(phone.app?.lines())])));
      // Without a login, a phone can't find out what was bought meanwhile, and brings it along with the next one.
      for (const { phone } of copies)
        if (!this.isLoggedIn(phone)) bag.doubt(garmentsIn(phone.app?.lines()), phone.name);
    }
    for (const holder of this.phones)
      for (const [name, state] of holder.unseen ?? [])
        this.bagOf(holder).change(name, () => state, false, holder.phone.name);
  };

  private addOnBoth = async (): Promise<void> => {
    await Promise.all(this.phones.map((holder) => this.add(holder)));
  };

  /** The customer of a phone begins another bag in the web store. The phone has the one before. */
  private shopInWeb = async ({ phone }: Holder): Promise<void> => {
    const { shop } = this.world;
    // A phone that is just saving its own would not notice.
    await pass(3000);
    const customer = shop.customers.find(({ email }) => email === phone.app?.customer());
    const saved = customer?.metafields['custom.cart_id'];
    if (this.isNarrow || !customer || !this.isLoggedIn(phone) || !saved || phone.app?.cartId() !== saved)
      return;
    const { name, handle } = this.wardrobe.makeNew();
    saveBag(shop, customer, [{ handle, attributes: { name, hem: 'plain' } }]);
    const bag = this.bags.get(customer.id);
    bag?.keepOn(
      this.phones.flatMap((holder) => (holder.phone.app?.cartId() === saved ? holder.phone.name : [])),
    );
    bag?.change(name, () => '1 plain', true);
    this.tell(`${customer.email} puts ${name} into a bag of the web store`);
  };

  /** A variant sells out, or comes back into the shop. */
  private turnStockOf(id: string): void {
    const isGone = this.world.turnStock(id);
    const names = this.wardrobe.namesOf(id);
    if (isGone)
      for (const bag of [...this.bags.values(), ...this.phones.map(({ guests }) => guests)])
        for (const name of names) bag.sellOut(name);
    this.tell(`${names.join(' and ')} ${isGone ? 'sells out' : 'can be had again'}`);
  }

  /** So does something that a phone shows. */
  private turnStock = async ({ phone }: Holder): Promise<void> => {
    const lines = phone.app?.lines() ?? [];
    if (lines.length > 0) this.turnStockOf(this.world.random.pick(lines).merchandise.id);
  };

  /** Sees that a garment has sold out in the bag, and takes it again once it is back: by its line there, or from its page. */
  private takeAgain = async (holder: Holder): Promise<void> => {
    const { random, shop, line: connection } = this.world;
    const { name: phone, app } = holder.phone;
    const lines = app?.lines() ?? [];
    if (lines.length === 0) return;
    const { id: lineItemId, merchandise, ...own } = random.pick(lines);
    const { id } = merchandise;
    const [name, hem] = [readMark(own, 'name'), readMark(own, 'hem')];
    const hasStock = () => Boolean(shop.variant(id)?.stock);
    if (hasStock()) this.turnStockOf(id);
    await this.look(holder);
    if (!hasStock()) this.turnStockOf(id);
    const bag = this.bagOf(holder);
    const isThere = () => app?.lines().some((line) => line.quantity === 0 && readMark(line, 'name') === name);
    if (!isThere() || !bag.lacks(name) || !bag.isKnownOn(name, phone)) return;
    const params = { quantity: 1, customAttributes: attributesOf(name, hem) };
    const action = random.pick<ActionRecord>([
      { action: 'UPDATE_CART_V2', params: { ...params, lineItemId } },
      { action: 'ADD_TO_CART_V2', params: { ...params, variant: { node: { id } } } },
    ]);
    const isMade = await this.change(holder, name, () => `1 ${hem}`, action);
    // Nobody waits for the old line to leave.
    await pass(1500);
    if (isMade && isThere() && connection.losses === 0) this.blame(`${name} still stands there as sold out`);
  };

  /** The shopper takes up the phone after long. The other one was in use, and a checkout may still be open here. */
  private sleep = async (holder: Holder): Promise<void> => {
    const { random } = this.world;
    const { phone } = holder;
    phone.bringToFront(false);
    this.tell(`${phone.name} sleeps`);
    await this.changeOther(holder);
    jest.setSystemTime(Date.now() + (10 + random.upTo(120)) * 60_000);
    phone.bringToFront(true);
    this.tell(`${phone.name} wakes`);
    await pass(random.upTo(3000));
  };

  private goHome = async ({ phone }: Holder): Promise<void> => {
    phone.app?.goHome();
    this.tell(`${phone.name} home`);
  };

  private changeLine = async (): Promise<void> => {
    this.world.line.losses = this.world.random.pick([0, 0, 0.1, 0.3]);
    this.tell(`Of ${this.world.line.losses * 100} % of the requests, something gets lost`);
  };

  /** What may happen, as often as it stands here. */
  private readonly steps = [
    ...Array(30).fill(this.add),
    ...Array(20).fill(this.edit),
    ...Array(10).fill(this.look),
    ...Array(8).fill(this.goHome),
    ...Array(5).fill(this.restart),
    ...Array(8).fill(this.buy),
    ...Array(5).fill(this.addOnBoth),
    ...Array(4).fill(this.shopInWeb),
    ...Array(8).fill(this.logIn),
    ...Array(3).fill(this.logOut),
    ...Array(2).fill(this.endLogin),
    ...Array(3).fill(this.wait),
    ...Array(5).fill(this.changeLine),
  ] as Step[];

  /** What happens besides in a long one. */
  private readonly longSteps = [
    ...this.steps,
    ...Array(12).fill(this.turnStock),
    ...Array(12).fill(this.sleep),
    ...Array(8).fill(this.takeAgain),
  ] as Step[];

  /** The same for a narrow play. */
  private readonly narrowSteps = [
    ...Array(30).fill(this.add),
    ...Array(10).fill(this.editWhatIsThere),
    ...Array(20).fill(this.look),
    ...Array(8).fill(this.goHome),
    ...Array(5).fill(this.restart),
    ...Array(25).fill(this.buy),
    ...Array(5).fill(this.changeLine),
  ] as Step[];

  async perform(count: number): Promise<void> {
    const { random } = this.world;
    const steps = this.isNarrow ? this.narrowSteps : this.isLong ? this.longSteps : this.steps;
    for (const holder of this.phones) {
      await this.start(holder);
      if (this.isNarrow) await this.enter(holder, people[0]);
    }
    let holder = random.pick(this.phones);
    for (let step = 0; step < count && !this.isWrong; step += 1) {
      if (random.chance(0.25)) holder = random.pick(this.phones);
      await random.pick(steps)(holder);
      await pass(random.chance(0.2) ? 0 : 1000 + random.upTo(5000));
    }
    await this.end();
  }

  /** Everybody comes to rest, and finds what is theirs. Whose login has ended does so with the next one. */
  private async end(): Promise<void> {
    const { line, shop } = this.world;
    line.losses = 0;
    for (const holder of this.phones) {
      await this.look(holder);
      const owner = shop.customers.find(({ id }) => id === holder.phone.app?.owner());
      if (owner) await this.enter(holder, owner.email);
    }
    for (const holder of [...this.phones, ...this.phones]) if (!this.isWrong) await this.look(holder);
    for (const { phone } of this.phones) phone.end();
    jest.clearAllTimers();
  }
}

/** Gives the story of a play that went wrong. The same number gives the same play. */
export async function play(seed: number, steps = 30): Promise<string | undefined> {
  const one = new Play(seed);
  await one.perform(steps);
  return one.isWrong ? one.story.join('\n') : undefined;
}
