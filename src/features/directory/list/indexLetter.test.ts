import { expect, test } from 'vitest';
import { getIndexLetter } from './indexLetter';

test.each([
  ['A', 'anna', 'Álvaro', 'Åsa', 'Ægir', '  Ana', "'Ana"],
  ['D', 'Đức'],
  ['L', 'Łukasz'],
  ['Þ', 'Þór'],
  ['Ω', 'Ωμέγα'],
  ['Е', 'Елена', 'Ёлкин'],
  ['Й', 'Йозеф'],
  ['ا', 'أحمد', 'إيمان', 'آدم'],
  ['อ', 'เอก', 'อรทัย'],
  ['ㄱ', '김', '까치'],
  ['か', 'ガク', 'きよし'],
  ['陽', '陽菜'],
  ['क', 'किरण'],
  ['7', '7 of 9'],
  ['', '', '...'],
])('%s is the index letter of %j', (character, ...names) => {
  expect(names.map(getIndexLetter)).toEqual(names.map(() => character));
});
