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
import { type Chart, type ChartPerson, findSelectedPerson, toChartRows } from './orgChart';
import { PersonCard } from './PersonCard';

/** The height of a card with a single line for the job title, including its margins. */
const CARD_HEIGHT = 76;

interface OrgChartProps {
  readonly chart: Chart;
  readonly selectedId: string;
  /** Shown in place of people who aren't loaded yet. */
  readonly placeholder: ReactNode;
  readonly onSelect: (person: ChartPerson) => void;
}

/** Shows the manager, the people who report to them, and the reports of the selected person. */
export function OrgChart({ chart, selectedId, placeholder, onSelect }: OrgChartProps) {
  const { manager, peers } = chart;
  const selectedPerson = findSelectedPerson(peers, selectedId);
  const rows = toChartRows(chart, selectedPerson);
  const container = useRef<HTMLDivElement>(null);
  const scroller = use(ScrollElement);
  // Scroll to the selected person, who may be far down the list.
  // biome-ignore lint/correctness/useExhaustiveDependencies: the position depends on the chart
  useLayoutEffect(() => {
    scroller?.scrollTo(0, 0);
    container.current?.scrollIntoView({ block: 'nearest' });
  }, [scroller, chart]);

  if (manager?.userId === 0 && peers.length === 0) return <NoItemsFound />;
  const card = (person: ChartPerson, isLast: boolean) => (
    <Branch isLast={isLast}>
      <PersonCard
        ref={person === selectedPerson ? container : undefined}
        person={person}
        isSelected={person === selectedPerson}
        onSelect={onSelect}
      />
    </Branch>
  );
  const noReportsMessage = selectedPerson?.noOfReportees === 0 && (
    <Branch isLast>
      <MissingPeople message={text('no_reportee_msg', selectedPerson.userDetail.userName)} />
    </Branch>
  );
  return (
    <div className={styles.chart}>
      {manager?.noOfLevelsUp === 0 && (
        <p className={styles.top}>{text('you_reached_top_of_chart')}</p>
      )}
      {manager ? (
        <ManagerSection manager={manager} report={selectedPerson ?? peers[0]} onSelect={onSelect} />
      ) : (
        placeholder
      )}
      <div className={styles.peers}>
        <VirtualList
          items={rows}
          getKey={({ key }) => key}
          mountedIndex={selectedPerson && peers.indexOf(selectedPerson)}
          rowHeight={CARD_HEIGHT}
        >
          {({ person, isReport, isLast, hasMorePeers }) =>
            isReport ? (
              <div className={styles.below}>
                {hasMorePeers && <VerticalDotConnector />}
                <div className={styles.reportees}>
                  {person ? card(person, isLast) : noReportsMessage || placeholder}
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
