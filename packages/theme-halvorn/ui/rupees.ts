/**
 * An amount as shops in India write it, with decimals only where it has some. Texts may have signs and separators
 * around it. Empty when there is none.
 */
export function CurrencyFormatter(amount: unknown): string {
  const value = Number.parseFloat(String(amount ?? '').replace(/[^\d.]/g, ''));
  if (Number.isNaN(value)) return '';
  const digits = Number.isInteger(value) ? 0 : 2;
  return new Intl.NumberFormat('en-IN', {
    style: 'currency',
    currency: 'INR',
    minimumFractionDigits: digits,
    maximumFractionDigits: digits,
  }).format(value);
}
