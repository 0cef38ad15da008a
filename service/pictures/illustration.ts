/**
 * Colors of the illustrations, which are the same as in the app. The illustrations are 160 by 120
 * units in size, and adapt to light and dark mode.
 */
const illustrationColors = {
  line: 'light-dark(#041a2f,#f1f3f6)',
  paper: 'light-dark(#ffffff,#4a4b55)',
  sun: 'light-dark(#ffd166,#dba93a)',
  coral: 'light-dark(#ff8a5c,#e9764a)',
  blue: 'light-dark(#7cb0ff,#4f8be0)',
} as const;

const outlineStyle = `stroke:${illustrationColors.line};stroke-width:2.5;stroke-linecap:round;stroke-linejoin:round`;

export const illustrationStyle = `<style>:root{color-scheme:light dark}.i{fill:${illustrationColors.line}}.l{fill:none;${outlineStyle}}.p{fill:${illustrationColors.paper};${outlineStyle}}.s{fill:${illustrationColors.sun};${outlineStyle}}.c{fill:${illustrationColors.coral};${outlineStyle}}.b{fill:${illustrationColors.blue};${outlineStyle}}.o{stroke:none}.w{stroke-width:7}</style>`;

/** Returns the style of a large background, with a deeper color in dark mode. */
export const backgroundStyle = (light: string, dark: string) =>
  `style="fill:light-dark(${light},${dark})"`;

interface Person {
  readonly x: number;
  readonly size: number;
  readonly head: keyof typeof illustrationColors;
  readonly body: keyof typeof illustrationColors;
}

/** The height of the hands and feet, which is the same for all people. */
const [hands, feet] = [56, 104];

/** Returns a person with open arms, like the one in the app's logo. */
export function personDrawing({ x, size, head, body }: Person): string {
  const place = `translate(${x - 24 * size} ${hands - 16.5 * size}) scale(${size})`;
  const legs = (feet - hands) / size - 8.5;
  return `<g transform="${place}"><circle cx="24" cy="9" r="6" style="fill:${illustrationColors[head]}"/><path d="M6.5 16.5c4.5 5.5 10.5 8 17.5 8s13-2.5 17.5-8M24 25v${legs}" style="fill:none;stroke:${illustrationColors[body]};stroke-width:8;stroke-linecap:round"/></g>`;
}
