const wholeAndCents = new Intl.NumberFormat('en-US', {
  minimumFractionDigits: 2,
  maximumFractionDigits: 2,
  signDisplay: 'negative',
});

interface AmountOptions {
  readonly withoutSeparators?: boolean;
}

/** A whole amount with its thousands apart: 1,234. */
export function formatAmount(amount: number, { withoutSeparators = false }: AmountOptions = {}) {
  const [whole = ''] = wholeAndCents.format(amount).split('.');
  return withoutSeparators ? whole.replaceAll(',', '') : whole;
}

/** A balance: two decimals, but none when they would be zeros. */
export function decimalAmountText(amount: number, options?: AmountOptions): string {
  const full = wholeAndCents.format(amount);
  return full.endsWith('.00')
    ? formatAmount(Number.parseFloat(full.replaceAll(',', '')), options)
    : full;
}
