import { chevronUp } from 'ionicons/icons';
import { text } from '#/messages/text';
import { Icon } from '#/views/art/Icon';
import styles from './ManagerSection.module.css';
import { MissingPeople } from './MissingPeople';
import type { ChartPerson } from './orgChart';
import { PersonCard } from './PersonCard';

interface ManagerSectionProps {
  readonly manager: ChartPerson;
  /** A person who reports to the manager. */
  readonly report: ChartPerson | undefined;
  readonly onSelect: (person: ChartPerson) => void;
}

/** Shows the manager, with a button that opens the levels above. */
export function ManagerSection({ manager, report, onSelect }: ManagerSectionProps) {
  const { userId, noOfLevelsUp } = manager;
  if (userId === 0) {
    return <MissingPeople message={text('no_manager_msg', report?.userDetail.userName ?? '')} />;
  }
  return (
    <div className={styles.place}>
      {noOfLevelsUp > 0 && (
        <button type="button" className={styles.above} onClick={() => onSelect(manager)}>
          {text('more_level', String(noOfLevelsUp))}
          <Icon icon={chevronUp} />
        </button>
      )}
      <PersonCard person={manager} onSelect={onSelect} />
    </div>
  );
}
