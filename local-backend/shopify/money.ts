/** Amounts are whole paise, so that sums and shares of them stay exact. */
export type Paise = number;

export const rupees = (amount: number): Paise => Math.round(amount * 100);

/** An amount as the API writes it: "1990.0", "1990.55". */
export const money = (amount: Paise) => ({
  __typename: 'MoneyV2',
  amount: (amount / 100).toFixed(amount % 10 ? 2 : 1),
  currencyCode: 'INR',
});

export const priceTag = (amount: Paise) =>
  `₹ ${(amount / 100).toLocaleString('en-IN', { minimumFractionDigits: amount % 100 ? 2 : 0 })}`;

export const sum = (amounts: Iterable<Paise>): Paise => {
  let total = 0;
  for (const amount of amounts) total += amount;
  return total;
};

/** An amount in parts that add up to it exactly, each as large as its weight says. */
export function share(amount: Paise, weights: readonly number[]): Paise[] {
  let left = amount;
  let rest = sum(weights);
  return weights.map((weight) => {
    const part = rest ? Math.round((left * weight) / rest) : 0;
    left -= part;
    rest -= weight;
    return part;
  });
}
