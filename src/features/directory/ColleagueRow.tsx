import { useHasPermission } from '#/models/access/permissions';
import { showUserProfile } from '#/navigation/showUserProfile';
import { PersonRow } from '#/shared/people/PersonRow';
import { ChartButton } from './ChartButton';
import styles from './ColleagueRow.module.css';
import { openOrgChart } from './openOrgChart';

interface ColleagueRowProps {
  readonly userId: string;
  readonly name: string;
  readonly picture: string;
  readonly designation: string;
  /** Replaces the default action of the chart button. */
  readonly onChart?: () => void;
}

/**
 * Shows a colleague. Clicking the row opens their profile, and the button at its end the
 * organization chart.
 */
export function ColleagueRow(props: ColleagueRowProps) {
  const { userId, name, picture, designation, onChart = () => openOrgChart(userId) } = props;
  const hasChart = useHasPermission('orgChart');
  return (
    <div className={styles.row}>
      <div className={styles.person}>
        <PersonRow
          picture={picture}
          name={name}
          detail={designation}
          onPress={() => showUserProfile(userId, { name, picture })}
        />
      </div>
      {hasChart && <ChartButton name={name} onPress={onChart} />}
    </div>
  );
}
