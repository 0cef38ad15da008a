/** The letters under which people look for a name, script by script, in the order of a dictionary. */
const scriptAlphabets: readonly (readonly [script: RegExp, letters: string])[] = [
  [/^\p{sc=Latin}/u, 'ABCDEFGHIJKLMNOPQRSTUVWXYZÞ'],
  [/^\p{sc=Greek}/u, 'ΑΒΓΔΕΖΗΘΙΚΛΜΝΞΟΠΡΣΤΥΦΧΨΩ'],
  [/^\p{sc=Cyrillic}/u, 'АБВГДЕЄЖЗИІЇЙКЛМНОПРСТУФХЦЧШЩЭЮЯ'],
  [/^\p{sc=Arabic}/u, 'ابتثجحخدذرزسشصضطظعغفقكلمنهوي'],
  [/^\p{sc=Thai}/u, 'กขฃคฅฆงจฉชซฌญฎฏฐฑฒณดตถทธนบปผฝพฟภมยรลวศษสหฬอฮ'],
  [/^\p{sc=Hangul}/u, 'ㄱㄴㄷㄹㅁㅂㅅㅇㅈㅊㅋㅌㅍㅎ'],
  [/^[\p{sc=Hiragana}\p{sc=Katakana}]/u, 'あかさたなはまやらわ'],
];

const collator = new Intl.Collator('en');

/**
 * The letter that a directory has above a name: "E" for Éloïse, "ㄱ" for 김, "อ" for เอก. It is the last one
 * of the index that doesn't stand behind the name; for scripts without an index, such as Chinese
 * characters, the name's own first sign.
 */
export function getIndexLetter(name: string): string {
  const word = name.replace(/^[^\p{L}\p{N}]+/u, '');
  const [, letters] = scriptAlphabets.find(([script]) => script.test(word)) ?? [];
  if (!letters) return [...word.normalize('NFC')][0]?.toUpperCase() ?? '';
  const passed = [...letters].filter((character) => collator.compare(character, word) <= 0);
  return passed.at(-1) ?? (letters[0] as string);
}
