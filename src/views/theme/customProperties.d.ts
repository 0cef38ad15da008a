import 'react';

declare module 'react' {
  /** Lets a component hand a value to its styles: `style={{ '--size': '2rem' }}`. */
  interface CSSProperties {
    [name: `--${string}`]: string | number | undefined;
  }
}
