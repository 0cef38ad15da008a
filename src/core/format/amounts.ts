import { singleton } from '#/core/locator/services';

/** Made at its first use: a browser takes long to learn how a language writes its numbers. */
const centsFormatter = singleton(
  () =>
    new Intl.NumberFormat('en-US', {
      minimumFractionDigits: 2,
      maximumFractionDigits: 2,
      signDisplay: 'negative',
    }),
);

export interface AmountOptions {
  readonly withoutSeparators?: boolean;
}

/** A whole amount with its thousands apart: 1,234. */
export function formatAmount(amount: number, { withoutSeparators = false }: AmountOptions = {}) {
  const [whole = ''] = centsFormatter().format(amount).split('.');
  return withoutSeparators ? whole.replaceAll(',', '') : whole;
}

/** A balance: two decimals, but none when they would be zeros. */
export function decimalAmountText(amount: number, options?: AmountOptions): string {
  const full = centsFormatter().format(amount);
  return full.endsWith('.00')
    ? formatAmount(Number.parseFloat(full.replaceAll(',', '')), options)
    : full;
}

/** A whole number as typed, in the digits of any language; undefined for anything else. */
export function parseWholeNumber(typed: string): number | undefined {
  const digits = typed.trim().replace(/\p{Nd}/gu, (digit) => String(digitValue(digit)));
  return /^\d+$/.test(digits) ? Number(digits) : undefined;
}

/** Each script has its ten digits in one row. */
function digitValue(digit: string): number {
  let value = 0;
  while (/\p{Nd}/u.test(String.fromCodePoint((digit.codePointAt(0) ?? 0) - value - 1))) value++;
  return value;
}
