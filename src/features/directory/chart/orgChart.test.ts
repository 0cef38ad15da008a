import { expect, test } from 'vitest';
import { ManagerEntity, PeersEntity, ReporteesEntity } from '#/models/people/records';
import { type Chart, chartCenteredOn } from './orgChart';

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
])('the chart tells of that around %s what it can', (_, next, expected) => {
  expect(chartCenteredOn(next, '2', chart)).toEqual(expected);
});

test('no manager is looked for above the top', () => {
  const top = new ManagerEntity({ userId: 1 });
  const { manager: above } = chartCenteredOn(top, '2', { ...chart, manager: top });
  expect(above).toEqual(new ManagerEntity());
});
