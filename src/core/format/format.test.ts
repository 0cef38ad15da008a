import { describe, expect, onTestFinished, test, vi } from 'vitest';
import { decimalAmountText, formatAmount, parseWholeNumber } from './amounts';
import { fileKindFromMimeType } from './attachments';
import { formatTime, parseTime } from './dates';
import { fullName } from './fullName';

describe('reading times', () => {
  const noon = new Date(2024, 4, 7, 12);

  test.each([
    ['a day alone is a local day', '2024-05-07', new Date(2024, 4, 7)],
    ['without a zone it is local time', '2024-05-07T12:00:00', noon],
    ['as databases write it', '2024-05-07 12:00:00', noon],
    ['with a zone', noon.toISOString(), noon],
    ['milliseconds', noon.getTime(), noon],
    ['milliseconds as text', String(noon.getTime()), noon],
    ['seconds', noon.getTime() / 1000, noon],
  ])('%s', (_, value, time) => {
    expect(parseTime(value)).toEqual(time);
  });

  test.each([undefined, null, '', ' ', 0, '0', 'soon'])('%j is no time', (value) => {
    expect(parseTime(value)).toBeUndefined();
  });
});

test.each([
  ['dd MMM, yyyy', 'en', '07 May, 2024'],
  ['EEE, MMM dd', 'en', 'Tue, May 07'],
  ['d MMM yyyy, h:mm a', 'en', '7 May 2024, 12:05 AM'],
  // Numbers stand as they are, names in the order of their language, years and digits alike in all.
  ['yyyy-MM-dd HH:mm:ss', 'ar', '2024-05-07 00:05:09'],
  ['d MMMM', 'pl', '7 maja'],
  ['MMM dd', 'de', '7. Mai'],
  ['MMMM yyyy', 'ja', '2024年5月'],
  ['MMMM dd, yyyy', 'th', '7 พฤษภาคม 2024'],
  ['d MMM yyyy, h:mm a', 'ar', '7 مايو 2024، 12:05 ص'],
  ['d MMM yyyy, h:mm a', 'km', '7 ឧសភា 2024, 0:05'],
])('%s in %s is %s', (pattern, language, text) => {
  expect(formatTime(new Date(2024, 4, 7, 0, 5, 9), pattern, language)).toBe(text);
});

test('the times of a traveller are local ones in every language', () => {
  onTestFinished(() => void vi.unstubAllEnvs());
  const texts = ['America/New_York', 'Asia/Tokyo'].map((zone) => {
    vi.stubEnv('TZ', zone);
    return formatTime(new Date('2024-05-07T12:00Z'), 'd MMM, h:mm a', 'fr');
  });
  expect(texts).toEqual(['7 mai, 8:00', '7 mai, 21:00']);
});

test.each([
  [0, '0', '0'],
  [1_234_567, '1,234,567', '1,234,567'],
  [1234.5, '1,234', '1,234.50'],
  [-12.5, '-12', '-12.50'],
  [0.004, '0', '0'],
  [-0.004, '0', '0'],
])('the amount %d is %s as a whole and %s as a balance', (amount, whole, balance) => {
  expect(formatAmount(amount)).toBe(whole);
  expect(decimalAmountText(amount)).toBe(balance);
});

test('separators can be left out of whole amounts only', () => {
  const options = { withoutSeparators: true };
  expect(formatAmount(1500, options)).toBe('1500');
  expect(decimalAmountText(1500, options)).toBe('1500');
  expect(decimalAmountText(1500.25, options)).toBe('1,500.25');
});

test.each([
  ['500', 500],
  [' 007 ', 7],
  ['٥٠٠', 500],
  ['१२३', 123],
  ['', undefined],
  ['0.5', undefined],
  ['1,000', undefined],
  ['-5', undefined],
  ['1e3', undefined],
])('%j is typed for %s', (typed, number) => {
  expect(parseWholeNumber(typed)).toBe(number);
});

test('a name has one blank between the parts that are there, in their own order', () => {
  const name = { employeeFirstName: 'Ann', employeeMiddleName: '', employeeLastName: 'Lee' };
  expect(fullName(name)).toBe('Ann Lee');
  expect(fullName({})).toBe('');
  const kim = { employeeFirstName: '하은', employeeLastName: '김' };
  expect(fullName(kim)).toBe('김 하은');
});

test.each([
  ['image/png', 'image'],
  ['image/webp', 'pdf'],
  ['video/mp4', 'video'],
  ['text/csv', 'csv'],
  ['text/plain', 'text'],
  ['application/vnd.ms-excel', 'xls'],
  ['application/vnd.openxmlformats-officedocument.spreadsheetml.sheet', 'xls'],
  ['application/vnd.ms-powerpoint', 'ppt'],
  ['application/msword', 'doc'],
])('%s shows as %s', (mimeType, kind) => {
  expect(fileKindFromMimeType(mimeType)).toBe(kind);
});
