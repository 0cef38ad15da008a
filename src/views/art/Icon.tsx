import type { Ref } from 'react';
import styles from './Icon.module.css';

interface IconProps {
  /** A drawing from `ionicons/icons`. */
  readonly icon: string;
  /** Points the other way where people read from right to left. */
  readonly flipRtl?: boolean;
  readonly className?: string;
  readonly slot?: string;
  readonly ref?: Ref<SVGSVGElement>;
}

/**
 * An icon that accompanies a name, so that screen readers pass over it. The toolkit's own element
 * would check and parse each drawing anew, and a page has dozens.
 */
export function Icon({ icon, flipRtl, className, ...rest }: IconProps) {
  const classes = [styles.icon, flipRtl && styles.turning, className].filter(Boolean).join(' ');
  const lines = icon.slice(icon.indexOf('>') + 1, icon.lastIndexOf('<'));
  return (
    <svg
      {...rest}
      className={classes}
      viewBox="0 0 512 512"
      aria-hidden="true"
      // biome-ignore lint/security/noDangerouslySetInnerHtml: the app's own drawings
      dangerouslySetInnerHTML={{ __html: lines }}
    />
  );
}
