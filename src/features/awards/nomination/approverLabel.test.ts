import { expect, it } from 'vitest';
import { approverLabel } from './approverLabel';

it.each([
  [1, 3, 'FIRST APPROVER'],
  [2, 3, 'SECOND APPROVER'],
  [3, 3, 'Final Approver'],
  [4, 30, 'FORTH APPROVER'],
  [10, 30, 'TENTH APPROVER'],
  [11, 30, '11TH APPROVER'],
  [21, 30, '21ST APPROVER'],
  [22, 30, '22ND APPROVER'],
  [112, 200, '112TH APPROVER'],
  [0, 0, 'APPROVER'],
])('level %d of %d is the %s', (level, total, label) => {
  expect(approverLabel(level, total)).toBe(label);
});
