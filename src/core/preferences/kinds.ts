/** What a preference holds, how it is written down, and what stands for an absent one. */
export interface Preference<T> {
  readonly absent: () => T;
  readonly encode: (value: T) => string;
  readonly decode: (stored: string) => T;
  /** Belongs to the signed-in user and goes with the session. */
  readonly session: boolean;
  /** Kept where the device keeps secrets. */
  readonly secure: boolean;
}

interface Details<T> {
  readonly absent?: T | (() => T);
  readonly session?: boolean;
  readonly secure?: boolean;
}

type Codec<T> = Pick<Preference<T>, 'encode' | 'decode'> & { readonly empty: T };

const kind =
  <T>({ encode, decode, empty }: Codec<T>) =>
  ({ absent = empty, session = false, secure = false }: Details<T> = {}): Preference<T> => {
    const value = typeof absent === 'function' ? (absent as () => T) : () => absent;
    return { absent: value, encode, decode, session, secure };
  };

export const text = kind<string>({
  empty: '',
  encode: (value) => value,
  decode: (stored) => stored,
});

export const truth = kind<boolean>({
  empty: false,
  encode: String,
  decode: (stored) => stored === 'true',
});

export const textList = kind<readonly string[]>({
  empty: Object.freeze([]) as readonly string[],
  encode: (value) => JSON.stringify(value),
  decode: (stored) => {
    const value: unknown = JSON.parse(stored);
    if (!Array.isArray(value)) throw new TypeError('Not a list');
    return value.map(String);
  },
});
