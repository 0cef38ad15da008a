import type { ReactNode } from 'react';
import art from './art.module.css';

/**
 * The background that all illustrations share. Screen readers skip it, because a text always
 * accompanies an illustration.
 */
export function Illustration({ children }: { readonly children: ReactNode }) {
  return (
    <svg className={art.picture} width="160" height="128" viewBox="0 0 160 128" aria-hidden="true">
      <path
        className={art.background}
        d="M22 74C14 44 38 16 72 14s70 10 74 44-14 58-58 60S30 106 22 74Z"
      />
      {children}
      <path className={art.spark} d="M134 20c1 6 3 8 9 9-6 1-8 3-9 9-1-6-3-8-9-9 6-1 8-3 9-9Z" />
      <circle className={art.dot} cx="20" cy="40" r="4" />
      <circle className={art.spark} cx="144" cy="98" r="3" />
    </svg>
  );
}
