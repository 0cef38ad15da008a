import { ManagerEntity, type PeersEntity, type ReporteesEntity } from '#/models/people/records';

export type ChartPerson = ManagerEntity | PeersEntity | ReporteesEntity;

/** The people around the selected person. `undefined` means not loaded yet. */
export interface Chart {
  /** The manager of the selected person. If there is none, this record has no id. */
  readonly manager?: ChartPerson;
  /** All who report to the manager, including the selected person. */
  readonly peers: readonly ChartPerson[];
  readonly reportees?: readonly ChartPerson[];
}

/**
 * Returns the chart around a newly selected person, with the people who are already loaded.
 * It is shown until the rest is loaded.
 */
export function chartAround(person: ChartPerson, previousId: string, chart: Chart): Chart {
  const { manager, peers, reportees } = chart;
  if (person === manager) {
    const managersManager = person.noOfLevelsUp === 0 ? new ManagerEntity() : undefined;
    return { manager: managersManager, peers: [person], reportees: peers };
  }
  if (peers.includes(person)) return { manager, peers };
  return { manager: findSelectedPerson(peers, previousId), peers: reportees ?? [] };
}

export const findSelectedPerson = (
  peers: readonly ChartPerson[],
  selectedId: string,
): ChartPerson | undefined => peers.find(({ userId }) => String(userId) === selectedId);

interface ChartRow {
  readonly key: string;
  /**
   * The person in this row. `undefined` if the row says that there are no reports, or that they
   * aren't loaded yet.
   */
  readonly person?: ChartPerson;
  /** Whether the person reports to the selected one. */
  readonly isReport?: boolean;
  readonly isLast: boolean;
  /** Whether more peers follow after the reports. */
  readonly hasMorePeers?: boolean;
}

/** Returns all peers, with the reports of the selected person right after that person. */
export function toChartRows(
  { peers, reportees }: Chart,
  selectedPerson: ChartPerson | undefined,
): readonly ChartRow[] {
  return peers.flatMap((person) => {
    const isLast = person === peers.at(-1);
    const row: ChartRow = { key: String(person.userId), person, isLast };
    if (person !== selectedPerson) return [row];
    const reports = person.noOfReportees > 0 && reportees ? reportees : [undefined];
    return [
      row,
      ...reports.map((report) => ({
        key: `below ${report?.userId}`,
        person: report,
        isReport: true,
        isLast: report === reports.at(-1),
        hasMorePeers: !isLast,
      })),
    ];
  });
}
