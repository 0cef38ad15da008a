import { chevronUp } from 'ionicons/icons';
import { text } from '#/messages/text';
import { Icon } from '#/views/art/Icon';
import type { Placed } from './chart';
import styles from './ManagerPlace.module.css';
import { MissingPeople } from './MissingPeople';
import { PersonCard } from './PersonCard';

interface ManagerPlaceProps {
  readonly manager: Placed;
  /** One of their people. */
  readonly below: Placed | undefined;
  readonly onCentre: (person: Placed) => void;
}

/** The manager at the top of the chart, with a button that leads to the levels above. */
export function ManagerPlace({ manager, below, onCentre }: ManagerPlaceProps) {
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
