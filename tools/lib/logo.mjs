import { readFileSync } from 'node:fs';

/** @typedef {{ head: string; body: string; width: number }} Look */

const logo = readFileSync('src/views/art/AppLogo.tsx', 'utf8');
const theme = readFileSync('src/views/theme/theme.css', 'utf8');

const [x = 0, y = 0, r = 0] = ['cx', 'cy', 'r'].map((name) =>
  Number(findMatch(logo, ` ${name}="(.+?)"`)[0]),
);
const [arms] = findMatch(logo, ' d="(.+?)"');

/** The width and height of the logo in its own units. */
const LOGO_SIZE = 48;

/**
 * Returns a color of the theme for light and dark mode.
 * @param {string} name
 */
export function getThemeColor(name) {
  const [light = '', dark = light] = findMatch(
    theme,
    `--${name}: (?:light-dark\\()?(#\\w+)(?:, (#\\w+))?`,
  );
  return { light, dark };
}

/**
 * Returns the logo as SVG elements.
 * @param {Look} look
 */
export const logoSvg = ({ head, body, width }) => `
    <circle cx="${x}" cy="${y}" r="${r}" fill="${head}"/>
    <path d="${arms}" fill="none" stroke="${body}" stroke-width="${width}" stroke-linecap="round"/>`;

/**
 * Returns an Android vector drawable with the logo in the middle of a larger square.
 * @param {Look & { size: number; room: number }} look
 */
export const logoForAndroid = ({ head, body, width, size, room }) => `<vector
    xmlns:android="http://schemas.android.com/apk/res/android"
    android:width="${size}dp"
    android:height="${size}dp"
    android:viewportWidth="${room}"
    android:viewportHeight="${room}">
    <group android:translateX="${(room - LOGO_SIZE) / 2}" android:translateY="${(room - LOGO_SIZE) / 2}">
        <path
            android:fillColor="${head}"
            android:pathData="M${x - r},${y}a${r},${r} 0 1,0 ${2 * r},0a${r},${r} 0 1,0 ${-2 * r},0" />
        <path
            android:pathData="${arms}"
            android:strokeColor="${body}"
            android:strokeLineCap="round"
            android:strokeWidth="${width}" />
    </group>
</vector>
`;

/**
 * @param {string} text
 * @param {string} pattern
 */
function findMatch(text, pattern) {
  const match = new RegExp(pattern).exec(text);
  if (!match) throw new Error(`The mark or the theme has another form now: no ${pattern}`);
  return match.slice(1);
}
