import { describe, expect, onTestFinished, test, vi } from 'vitest';
import { decimalAmountText, formatAmount, parseWholeNumber } from './amounts';
import { fileKindFromMimeType } from './attachments';
import { formatTime, parseTime } from './dates';
import { fullName } from './fullName';

describe('parsing times', () => {
  const noon = new Date(2024, 4, 7, 12);

  test.each([
    ['a date without a time', '2024-05-07', new Date(2024, 4, 7)],
    ['a local time without a time zone', '2024-05-07T12:00:00', noon],
    ['the format of databases', '2024-05-07 12:00:00', noon],
    ['a time with a time zone', noon.toISOString(), noon],
    ['milliseconds', noon.getTime(), noon],
    ['milliseconds as a string', String(noon.getTime()), noon],
    ['seconds', noon.getTime() / 1000, noon],
  ])('%s', (_, value, time) => {
    expect(parseTime(value)).toEqual(time);
  });

  test.each([undefined, null, '', ' ', 0, '0', 'soon'])('%j is not a time', (value) => {
    expect(parseTime(value)).toBeUndefined();
  });
});

test.each([
  ['dd MMM, yyyy', 'en', '07 May, 2024'],
  ['EEE, MMM dd', 'en', 'Tue, May 07'],
  ['d MMM yyyy, h:mm a', 'en', '7 May 2024, 12:05 AM'],
  // Numeric dates are the same in all languages. With names, the order depends on the language.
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

test('uses the local time after the user has travelled to another time zone', () => {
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
])('formats %d as %s without decimals, and as %s with decimals', (amount, whole, balance) => {
  expect(formatAmount(amount)).toBe(whole);
  expect(decimalAmountText(amount)).toBe(balance);
});

test('leaves out separators only in whole amounts', () => {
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
])('parses %j as %s', (input, number) => {
  expect(parseWholeNumber(input)).toBe(number);
});

test('joins the existing parts of a name, in the order of the language', () => {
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
])('%s is of the kind %s', (mimeType, kind) => {
  expect(fileKindFromMimeType(mimeType)).toBe(kind);
});
