import { ManagerEntity, type PeersEntity, type ReporteesEntity } from '#/models/people/records';

/** A person in any place of the chart. */
export type ChartPerson = ManagerEntity | PeersEntity | ReporteesEntity;

/** The people around one in the centre. What is undefined is not known yet. */
export interface Chart {
  /** Without an id when the person in the centre has no manager. */
  readonly manager?: ChartPerson;
  /** All who share that manager, the one in the centre included. */
  readonly peers: readonly ChartPerson[];
  readonly reportees?: readonly ChartPerson[];
}

/**
 * What the chart around one person tells of that around another in it: all but one generation. It stands
 * there at once, while the service is asked for the whole.
 */
export function chartCenteredOn(next: ChartPerson, centre: string, chart: Chart): Chart {
  const { manager, peers, reportees } = chart;
  if (next === manager) {
    const above = next.noOfLevelsUp === 0 ? new ManagerEntity() : undefined;
    return { manager: above, peers: [next], reportees: peers };
  }
  if (peers.includes(next)) return { manager, peers };
  return { manager: findCenterPerson(peers, centre), peers: reportees ?? [] };
}

export const findCenterPerson = (
  peers: readonly ChartPerson[],
  centre: string,
): ChartPerson | undefined => peers.find(({ userId }) => String(userId) === centre);

/** A line of the chart. */
interface ChartRow {
  readonly key: string;
  /** Undefined where it is said that the one in the centre has nobody, or that nobody is known yet. */
  readonly person?: ChartPerson;
  /** Reports to the one in the centre. */
  readonly isBelow?: boolean;
  readonly isLast: boolean;
  /** Further colleagues follow below the reports. */
  readonly goesOn?: boolean;
}

/** All who share a manager, and right after the one in the centre those who report to them. */
export function toChartRows(
  { peers, reportees }: Chart,
  self: ChartPerson | undefined,
): readonly ChartRow[] {
  return peers.flatMap((person) => {
    const isLast = person === peers.at(-1);
    const row: ChartRow = { key: String(person.userId), person, isLast };
    if (person !== self) return [row];
    const below = person.noOfReportees > 0 && reportees ? reportees : [undefined];
    return [
      row,
      ...below.map((report) => ({
        key: `below ${report?.userId}`,
        person: report,
        isBelow: true,
        isLast: report === below.at(-1),
        goesOn: !isLast,
      })),
    ];
  });
}
