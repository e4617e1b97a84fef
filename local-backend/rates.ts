import { routes } from './http';

/** What a hundred rupees are worth elsewhere. */
const hundredRupees: Readonly<Record<string, number>> = { INR: 100, USD: 1.16, AED: 4.26, EUR: 1 };

/** What one unit of a currency is worth in others: `/?currency=INR`. */
export const rates = routes({
  'GET /'(_, { query }) {
    const base = hundredRupees[query.get('currency') ?? ''];
    if (!base) return { status: 404, body: { error: 'No such currency' } };
    const list = Object.entries(hundredRupees).map(([code, value]) => [code, value / base]);
    return { body: { rates: Object.fromEntries(list) } };
  },
});
