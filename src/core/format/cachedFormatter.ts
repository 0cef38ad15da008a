/**
 * Caches `Intl` formatters. Creating one takes up to 200 times longer than using it.
 *
 *     const dateFormatter = cachedFormatter(Intl.DateTimeFormat);
 *     dateFormatter('fr', { month: 'long' }).format(time);
 */
export function cachedFormatter<Locale, Options, Format>(
  Formatter: new (locale: Locale, options: Options) => Format,
): (locale: Locale, options: Options) => Format {
  const cachedFormats = new Map<string, Format>();
  return (locale, options) => {
    const key = JSON.stringify([locale, options]);
    const format = cachedFormats.get(key) ?? new Formatter(locale, options);
    cachedFormats.set(key, format);
    return format;
  };
}
