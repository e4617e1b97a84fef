import { type Call, jsonOf, type Reply, type RouteTable } from '../http';
import { daysFrom } from '../shopify/time';
import { isFromApp } from './isFromApp';

interface Profile {
  /** The product type in lower case. */
  categoryName: string;
  designType: string;
  type: 'CUSTOM' | 'STANDARD';
  updatedOn: number;
  updatedBy: string;
  sizora: { stdSize: { value: string; isRecommended: boolean } };
}

/** One picked size, as the app sends it. */
interface Measurement {
  category: string;
  designType?: string;
  type: 'CUSTOM' | 'STANDARD';
  sizora?: { stdSize?: string };
}

const profile = (
  categoryName: string,
  designType: string,
  value: string,
  more: Partial<Profile> & { isRecommended?: boolean } = {},
): Profile => {
  const { isRecommended = false, ...rest } = more;
  return {
    categoryName,
    designType,
    type: 'STANDARD',
    updatedOn: Math.floor(Date.now() / 1000),
    updatedBy: 'You',
    sizora: { stdSize: { value, isRecommended } },
    ...rest,
  };
};

/** The customers who have been measured, by their e-mail. Whoever is not here has no size yet. */
function measured(): Record<string, Profile[]> {
  const fitting = {
    type: 'CUSTOM',
    updatedBy: 'Mr Varga',
    updatedOn: Math.floor(daysFrom(new Date(), -24).getTime() / 1000),
  } as const;
  return {
    'ada@halvorn.example': [
      profile('shirt', 'CUSTOM_DESIGN', 'm'),
      profile('shirt', 'READY_TO_WEAR', 'M'),
      profile('t-shirts', 'READY_TO_WEAR', 'm'),
      profile('stretch denim', 'HEMMING', '32'),
      profile('dress pants', 'CUSTOM_DESIGN', '32', { isRecommended: true }),
    ],
    'arjun@halvorn.example': [
      profile('shirt', 'CUSTOM_DESIGN', 'l', fitting),
      profile('dress pants', 'CUSTOM_DESIGN', '34', fitting),
    ],
  };
}

/** The codes that are more than the product type in capitals. */
const garments: Readonly<Record<string, string>> = { Shirts: 'shirt', TShirts: 't-shirts' };
const categoryOf = (code: string) => garments[code] ?? code.toLowerCase().replaceAll('_', ' ');

/** Only what is ready to wear is measured as "CUSTOM", whatever that says elsewhere. */
const designTypeOf = ({ type, designType }: Measurement) =>
  type === 'CUSTOM' ? 'READY_TO_WEAR' : designType || 'CUSTOM_DESIGN';

const refusal: Reply = {
  body: { error: { errorCode: '403', errorMessage: 'The request token is not valid.' } },
};

const letters: [belowKilos: number, size: string][] = [
  [62, 's'],
  [74, 'm'],
  [86, 'l'],
  [Number.POSITIVE_INFINITY, 'xl'],
];

/** What the retailer's page on which shoppers are measured sends. */
interface Measures {
  email?: string;
  categoryName?: string;
  designType?: string;
  kilos?: number;
}

/** The customers' fit profiles, as the retailer's sizing service keeps them. */
export function createSizing(): RouteTable {
  const profiles = measured();

  const forCustomer = (
    call: Call,
    answer: (own: Profile[], body: Record<string, unknown>) => Profile[],
  ): Reply => {
    if (!isFromApp(call)) return refusal;
    const body = jsonOf(call);
    const email = body?.email;
    if (!body || typeof email !== 'string' || !email) return { status: 400, body: { error: {} } };
    profiles[email] = answer(profiles[email] ?? [], body);
    return { body: { success: { fitProfiles: profiles[email], guestProfiles: [] } } };
  };

  const keep = (email: string, picked: Profile[]): Profile[] => {
    const isReplaced = (old: Profile) =>
      picked.some((one) => one.categoryName === old.categoryName && one.designType === old.designType);
    profiles[email] = [...picked, ...(profiles[email] ?? []).filter((old) => !isReplaced(old))];
    return profiles[email];
  };

  return {
    'POST /sizing/page': (_, call) => {
      const { email, categoryName = '', designType = '', kilos = 0 }: Measures = jsonOf(call) ?? {};
      if (!(kilos > 0)) return { status: 400, body: { error: {} } };
      const size = letters.find(([below]) => kilos < below)?.[1] ?? 'm';
      if (email) keep(email, [profile(categoryName, designType, size, { type: 'CUSTOM' })]);
      return { status: 204 };
    },

    'POST /sizing/v4/customerFitProfileShopify': (_, call) => forCustomer(call, (own) => own),

    'POST /sizing/v4/createMeasurmentShopify': (_, call) =>
      forCustomer(call, (_own, { requests, email }) =>
        keep(
          String(email),
          (requests as Measurement[]).map((measurement) =>
            profile(
              categoryOf(measurement.category),
              designTypeOf(measurement),
              measurement.sizora?.stdSize ?? '',
            ),
          ),
        ),
      ),
  };
}
