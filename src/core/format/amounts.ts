import { singleton } from '#/core/locator/services';

/** Created on first use, because creating an `Intl` formatter is slow. */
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

/** Formats an amount without decimals: 1,234. */
export function formatAmount(amount: number, { withoutSeparators = false }: AmountOptions = {}) {
  const [whole = ''] = centsFormatter().format(amount).split('.');
  return withoutSeparators ? whole.replaceAll(',', '') : whole;
}

/** Formats an amount with two decimals, unless both are zeros. */
export function decimalAmountText(amount: number, options?: AmountOptions): string {
  const fullText = centsFormatter().format(amount);
  return fullText.endsWith('.00')
    ? formatAmount(Number.parseFloat(fullText.replaceAll(',', '')), options)
    : fullText;
}

/** Parses a whole number with the digits of any script. Returns `undefined` for other text. */
export function parseWholeNumber(input: string): number | undefined {
  const digits = input.trim().replace(/\p{Nd}/gu, (digit) => String(digitValue(digit)));
  return /^\d+$/.test(digits) ? Number(digits) : undefined;
}

/**
 * Counts the digits below this one, because Unicode contains the ten digits of each script in
 * order.
 */
function digitValue(digit: string): number {
  let value = 0;
  while (/\p{Nd}/u.test(String.fromCodePoint((digit.codePointAt(0) ?? 0) - value - 1))) value++;
  return value;
}
