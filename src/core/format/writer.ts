/**
 * Makes each of the system's formatters once: a browser takes up to two hundred times longer to learn how a
 * language writes something than to write it.
 *
 *     const dates = writer(Intl.DateTimeFormat);
 *     dates('fr', { month: 'long' }).format(time);
 */
export function writer<Locale, Options, Format>(
  Formatter: new (locale: Locale, options: Options) => Format,
): (locale: Locale, options: Options) => Format {
  const known = new Map<string, Format>();
  return (locale, options) => {
    const key = JSON.stringify([locale, options]);
    const format = known.get(key) ?? new Formatter(locale, options);
    known.set(key, format);
    return format;
  };
}
