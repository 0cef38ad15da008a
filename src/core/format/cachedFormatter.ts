/**
 * Makes each of the system's formatters once: a browser takes up to two hundred times longer to learn how a
 * language writes something than to write it.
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
