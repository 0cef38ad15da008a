export interface Preference<T> {
  readonly getDefault: () => T;
  readonly encode: (value: T) => string;
  readonly decode: (stored: string) => T;
  /** Whether the preference is deleted when the user signs out. */
  readonly session: boolean;
  readonly secure: boolean;
}

interface PreferenceOptions<T> {
  readonly defaultValue?: T | (() => T);
  readonly session?: boolean;
  readonly secure?: boolean;
}

type Codec<T> = Pick<Preference<T>, 'encode' | 'decode'> & { readonly empty: T };

const preferenceType =
  <T>({ encode, decode, empty }: Codec<T>) =>
  ({
    defaultValue = empty,
    session = false,
    secure = false,
  }: PreferenceOptions<T> = {}): Preference<T> => {
    const value =
      typeof defaultValue === 'function' ? (defaultValue as () => T) : () => defaultValue;
    return { getDefault: value, encode, decode, session, secure };
  };

export const string = preferenceType<string>({
  empty: '',
  encode: (value) => value,
  decode: (stored) => stored,
});

export const boolean = preferenceType<boolean>({
  empty: false,
  encode: String,
  decode: (stored) => stored === 'true',
});

export const stringList = preferenceType<readonly string[]>({
  empty: Object.freeze([]) as readonly string[],
  encode: (value) => JSON.stringify(value),
  decode: (stored) => {
    const value: unknown = JSON.parse(stored);
    if (!Array.isArray(value)) throw new TypeError('Not a list');
    return value.map(String);
  },
});
