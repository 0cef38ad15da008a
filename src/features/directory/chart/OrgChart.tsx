import { type ReactNode, use, useLayoutEffect, useRef } from 'react';
import { text } from '#/messages/text';
import { ScrollElement } from '#/views/frame/ScrollElement';
import { LongList } from '#/views/list/LongList';
import { NoItemsFound } from '#/views/list/states';
import { VerticalDotConnector } from '#/views/small/DotConnectors';
import { Branch } from './Branch';
import { type Chart, inCentre, type Placed, rowsOf } from './chart';
import { ManagerPlace } from './ManagerPlace';
import { MissingPeople } from './MissingPeople';
import styles from './OrgChart.module.css';
import { PersonCard } from './PersonCard';

/** The height of a card with one line for the job, and of the room around it. */
const CARD = 76;

interface OrgChartProps {
  readonly chart: Chart;
  /** The id of the person in its centre. */
  readonly centre: string;
  /** Stands where the people are not known yet. */
  readonly missing: ReactNode;
  readonly onCentre: (person: Placed) => void;
}

/** The manager, below them all who report to them, and below the one in the centre their own people. */
export function OrgChart({ chart, centre, missing, onCentre }: OrgChartProps) {
  const { manager, peers } = chart;
  const self = inCentre(peers, centre);
  const rows = rowsOf(chart, self);
  const place = useRef<HTMLDivElement>(null);
  const scroller = use(ScrollElement);
  // Among many colleagues the person in the centre may be out of sight.
  // biome-ignore lint/correctness/useExhaustiveDependencies: the place moves with the people around it
  useLayoutEffect(() => {
    scroller?.scrollTo(0, 0);
    place.current?.scrollIntoView({ block: 'nearest' });
  }, [scroller, chart]);

  if (manager?.userId === 0 && peers.length === 0) return <NoItemsFound />;
  const card = (person: Placed, isLast: boolean) => (
    <Branch isLast={isLast}>
      <PersonCard
        ref={person === self ? place : undefined}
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
        <ManagerPlace manager={manager} below={self ?? peers[0]} onCentre={onCentre} />
      ) : (
        missing
      )}
      <div className={styles.peers}>
        <LongList
          items={rows}
          keyOf={({ key }) => key}
          kept={self && peers.indexOf(self)}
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
        </LongList>
      </div>
    </div>
  );
}
