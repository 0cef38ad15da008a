/** The index letters of each script, in alphabetical order. */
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
 * Returns the index letter of a name: "E" for Éloïse, "ㄱ" for 김, "อ" for เอก. This is the last
 * letter that doesn't sort after the name. For scripts without an index, such as Chinese, it is the
 * first character.
 */
export function getIndexLetter(name: string): string {
  const word = name.replace(/^[^\p{L}\p{N}]+/u, '');
  const [, letters] = scriptAlphabets.find(([script]) => script.test(word)) ?? [];
  if (!letters) return [...word.normalize('NFC')][0]?.toUpperCase() ?? '';
  const precedingLetters = [...letters].filter(
    (character) => collator.compare(character, word) <= 0,
  );
  return precedingLetters.at(-1) ?? (letters[0] as string);
}
