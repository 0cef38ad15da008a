import { expect, test } from 'vitest';
import { ManagerEntity, PeersEntity, ReporteesEntity } from '#/models/people/records';
import { type Chart, chartAround } from './orgChart';

const manager = new ManagerEntity({ userId: 1, noOfLevelsUp: 1 });
const [self, peer] = [2, 3].map((userId) => new PeersEntity({ userId })) as [
  PeersEntity,
  PeersEntity,
];
const report = new ReporteesEntity({ userId: 4 });
const chart: Chart = { manager, peers: [self, peer], reportees: [report] };

test.each([
  ['the manager', manager, { manager: undefined, peers: [manager], reportees: [self, peer] }],
  ['a colleague', peer, { manager, peers: [self, peer] }],
  ['a report', report, { manager: self, peers: [report] }],
])('after selecting %s, the chart shows the people who are already loaded', (_, next, expected) => {
  expect(chartAround(next, '2', chart)).toEqual(expected);
});

test('the person at the top has no manager', () => {
  const top = new ManagerEntity({ userId: 1 });
  const { manager: above } = chartAround(top, '2', { ...chart, manager: top });
  expect(above).toEqual(new ManagerEntity());
});
