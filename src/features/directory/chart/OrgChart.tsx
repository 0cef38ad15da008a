import { type ReactNode, use, useLayoutEffect, useRef } from 'react';
import { text } from '#/messages/text';
import { ScrollElement } from '#/views/frame/ScrollElement';
import { NoItemsFound } from '#/views/list/listStates';
import { VirtualList } from '#/views/list/VirtualList';
import { VerticalDotConnector } from '#/views/small/DotConnectors';
import { Branch } from './Branch';
import { ManagerSection } from './ManagerSection';
import { MissingPeople } from './MissingPeople';
import styles from './OrgChart.module.css';
import { type Chart, type ChartPerson, findCenterPerson, toChartRows } from './orgChart';
import { PersonCard } from './PersonCard';

/** The height of a card with one line for the job, and of the room around it. */
const CARD = 76;

interface OrgChartProps {
  readonly chart: Chart;
  /** The id of the person in its centre. */
  readonly centre: string;
  /** Stands where the people are not known yet. */
  readonly missing: ReactNode;
  readonly onCentre: (person: ChartPerson) => void;
}

/** The manager, below them all who report to them, and below the one in the centre their own people. */
export function OrgChart({ chart, centre, missing, onCentre }: OrgChartProps) {
  const { manager, peers } = chart;
  const self = findCenterPerson(peers, centre);
  const rows = toChartRows(chart, self);
  const container = useRef<HTMLDivElement>(null);
  const scroller = use(ScrollElement);
  // Among many colleagues the person in the centre may be out of sight.
  // biome-ignore lint/correctness/useExhaustiveDependencies: the place moves with the people around it
  useLayoutEffect(() => {
    scroller?.scrollTo(0, 0);
    container.current?.scrollIntoView({ block: 'nearest' });
  }, [scroller, chart]);

  if (manager?.userId === 0 && peers.length === 0) return <NoItemsFound />;
  const card = (person: ChartPerson, isLast: boolean) => (
    <Branch isLast={isLast}>
      <PersonCard
        ref={person === self ? container : undefined}
        person={person}
        isCentre={person === self}
        onCentre={onCentre}
      />
    </Branch>
  );
  const nobodyBelow = self?.noOfReportees === 0 && (
    <Branch isLast>
      <MissingPeople message={text('no_reportee_msg', self.userDetail.userName)} />
    </Branch>
  );
  return (
    <div className={styles.chart}>
      {manager?.noOfLevelsUp === 0 && (
        <p className={styles.top}>{text('you_reached_top_of_chart')}</p>
      )}
      {manager ? (
        <ManagerSection manager={manager} below={self ?? peers[0]} onCentre={onCentre} />
      ) : (
        missing
      )}
      <div className={styles.peers}>
        <VirtualList
          items={rows}
          getKey={({ key }) => key}
          mountedIndex={self && peers.indexOf(self)}
          rowHeight={CARD}
        >
          {({ person, isBelow, isLast, goesOn }) =>
            isBelow ? (
              <div className={styles.below}>
                {goesOn && <VerticalDotConnector />}
                <div className={styles.reportees}>
                  {person ? card(person, isLast) : nobodyBelow || missing}
                </div>
              </div>
            ) : (
              person && card(person, isLast)
            )
          }
        </VirtualList>
      </div>
    </div>
  );
}
