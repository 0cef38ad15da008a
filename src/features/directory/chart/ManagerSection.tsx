import { chevronUp } from 'ionicons/icons';
import { text } from '#/messages/text';
import { Icon } from '#/views/art/Icon';
import styles from './ManagerSection.module.css';
import { MissingPeople } from './MissingPeople';
import type { ChartPerson } from './orgChart';
import { PersonCard } from './PersonCard';

interface ManagerSectionProps {
  readonly manager: ChartPerson;
  /** One of their people. */
  readonly below: ChartPerson | undefined;
  readonly onCentre: (person: ChartPerson) => void;
}

/** The manager at the top of the chart, with a button that leads to the levels above. */
export function ManagerSection({ manager, below, onCentre }: ManagerSectionProps) {
  const { userId, noOfLevelsUp } = manager;
  if (userId === 0) {
    return <MissingPeople message={text('no_manager_msg', below?.userDetail.userName ?? '')} />;
  }
  return (
    <div className={styles.place}>
      {noOfLevelsUp > 0 && (
        <button type="button" className={styles.above} onClick={() => onCentre(manager)}>
          {text('more_level', String(noOfLevelsUp))}
          <Icon icon={chevronUp} />
        </button>
      )}
      <PersonCard person={manager} onCentre={onCentre} />
    </div>
  );
}
