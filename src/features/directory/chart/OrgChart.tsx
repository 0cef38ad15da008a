import { type ReactNode, use, useLayoutEffect, useRef } from 'react';
import { text } from '#/messages/text';
import { ScrollElement } from '#/views/frame/ScrollElement';
import { NoItemsFound } from '#/views/list/states';
import { VerticalDotConnector } from '#/views/small/DotConnectors';
import { Branch } from './Branch';
import { type Chart, inCentre, type Placed } from './chart';
import { ManagerPlace } from './ManagerPlace';
import styles from './OrgChart.module.css';
import { PersonCard } from './PersonCard';
import { Reportees } from './Reportees';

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
  const { manager, peers, reportees } = chart;
  const self = inCentre(peers, centre);
  const place = useRef<HTMLDivElement>(null);
  const scroller = use(ScrollElement);
  // Among many colleagues the person in the centre may be out of sight.
  // biome-ignore lint/correctness/useExhaustiveDependencies: the place moves with the people around it
  useLayoutEffect(() => {
    scroller?.scrollTo(0, 0);
    place.current?.scrollIntoView({ block: 'nearest' });
  }, [scroller, chart]);

  if (manager?.userId === 0 && peers.length === 0) return <NoItemsFound />;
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
      <ul className={styles.peers}>
        {peers.map((person, index) => {
          const isLast = index === peers.length - 1;
          return (
            <li key={person.userId}>
              <Branch isLast={isLast}>
                <PersonCard
                  ref={person === self ? place : undefined}
                  person={person}
                  isCentre={person === self}
                  onCentre={onCentre}
                />
              </Branch>
              {person === self && (
                <div className={styles.below}>
                  {!isLast && <VerticalDotConnector />}
                  <div className={styles.reportees}>
                    <Reportees {...{ manager: self, reportees, missing, onCentre }} />
                  </div>
                </div>
              )}
            </li>
          );
        })}
      </ul>
    </div>
  );
}
