/*
 * Draws a sheet with a folded corner and a colored label for the kind of file. One table gives
 * both label and color, and screen readers announce the label too.
 */
import type { FileKind } from '#/core/format/attachments';
import styles from './FileIcon.module.css';

/**
 * The Record type demands an entry for each FileKind, so the lookup needs no fallback.
 */
const FILE_KIND_STYLES: Record<FileKind, { readonly label: string; readonly color: string }> = {
  image: { label: 'IMG', color: '#1d7f5f' },
  video: { label: 'VID', color: '#7a3fb5' },
  pdf: { label: 'PDF', color: '#cf2a2a' },
  csv: { label: 'CSV', color: '#177245' },
  text: { label: 'TXT', color: '#4f516e' },
  xls: { label: 'XLS', color: '#177245' },
  ppt: { label: 'PPT', color: '#b4470f' },
  doc: { label: 'DOC', color: '#1d63e6' },
};

/**
 * The view box keeps the proportions 32 to 40, so a height of 80 pixels fits a drawing 64 pixels
 * wide.
 */
export function FileIcon({ kind, size = 80 }: { readonly kind: FileKind; readonly size?: number }) {
  const { label, color } = FILE_KIND_STYLES[kind];
  return (
    <svg
      className={styles.icon}
      style={{ height: `${size}px` }}
      viewBox="0 0 32 40"
      role="img"
      aria-label={label}
    >
      <path
        className={styles.sheet}
        d="M5 1h15l9 9v26a3 3 0 0 1-3 3H5a3 3 0 0 1-3-3V4a3 3 0 0 1 3-3Z"
      />
      <path className={styles.fold} d="M20 1v6a3 3 0 0 0 3 3h6" />
      <rect x="0" y="19" width="26" height="13" rx="3" fill={color} />
      <text className={styles.label} x="13" y="28.6">
        {label}
      </text>
    </svg>
  );
}
