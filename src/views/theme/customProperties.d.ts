import 'react';

declare module 'react' {
  /** Allows custom properties in the `style` prop: `style={{ '--size': '2rem' }}`. */
  interface CSSProperties {
    [name: `--${string}`]: string | number | undefined;
  }
}
