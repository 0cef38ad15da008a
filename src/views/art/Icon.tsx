import type { Ref } from 'react';
import styles from './Icon.module.css';

interface IconProps {
  /** An icon from `ionicons/icons`. */
  readonly icon: string;
  /** Whether to mirror the icon in right-to-left languages. */
  readonly flipRtl?: boolean;
  readonly className?: string;
  readonly slot?: string;
  readonly ref?: Ref<SVGSVGElement>;
}

/**
 * A decorative icon, hidden from screen readers. It renders faster than `ion-icon`, which checks
 * and parses each SVG.
 */
export function Icon({ icon, flipRtl, className, ...rest }: IconProps) {
  const classes = [styles.icon, flipRtl && styles.flipped, className].filter(Boolean).join(' ');
  const content = icon.slice(icon.indexOf('>') + 1, icon.lastIndexOf('<'));
  return (
    <svg
      {...rest}
      className={classes}
      viewBox="0 0 512 512"
      aria-hidden="true"
      // biome-ignore lint/security/noDangerouslySetInnerHtml: only trusted icons from the app's own code
      dangerouslySetInnerHTML={{ __html: content }}
    />
  );
}
