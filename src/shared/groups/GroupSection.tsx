import { checkmark, informationCircleOutline } from 'ionicons/icons';
import { text } from '#/messages/text';
import type { GroupListEntity } from '#/models/groups/records';
import { AppRouteInfo } from '#/models/navigation';
import { appNavigator } from '#/navigation/appNavigator';
import type { Close } from '#/navigation/pages/pageTable';
import { Icon } from '#/views/art/Icon';
import { GroupPicture } from '#/views/media/GroupPicture';
import styles from './GroupSection.module.css';
import { PickerRow, RowSign } from './PickerRow';

/** So many groups show; the others are a page away. */
const SHOWN = 5;

interface GroupSectionProps {
  readonly title: string;
  readonly groups: readonly GroupListEntity[];
  /** The group that the home tab shows. */
  readonly selectedId?: string;
  readonly onSeeAll: () => void;
  /** Closes the sheet, with the group that was chosen. */
  readonly close: Close<string>;
}

export function GroupSection(props: GroupSectionProps) {
  const { title, groups, selectedId, onSeeAll, close } = props;
  if (groups.length === 0) return null;
  return (
    <section>
      <header className={styles.header}>
        <h3 className={styles.title}>{title}</h3>
        {groups.length > SHOWN && (
          <button type="button" className={styles.all} onClick={onSeeAll}>
            {text('see_all')}
          </button>
        )}
      </header>
      {groups.slice(0, SHOWN).map((group) => (
        <SwitchRow
          key={group.groupId}
          group={group}
          isSelected={group.groupId === selectedId}
          close={close}
        />
      ))}
    </section>
  );
}

interface SwitchRowProps {
  readonly group: GroupListEntity;
  readonly isSelected: boolean;
  readonly close: Close<string>;
}

function SwitchRow({ group, isSelected, close }: SwitchRowProps) {
  const { groupId, groupIcon, groupName, newcount } = group;
  const showInfo = () => {
    close();
    void appNavigator().push(AppRouteInfo.groupInformationScreen({ groupId }));
  };
  return (
    <PickerRow
      picture={
        isSelected ? (
          <RowSign icon={checkmark} isMarked />
        ) : (
          <GroupPicture groupIcon={groupIcon} size={36} />
        )
      }
      name={groupName}
      newCount={newcount}
      onPress={() => close(groupId)}
    >
      <button
        type="button"
        className={styles.info}
        aria-label={`${text('group_info')}: ${groupName}`}
        onClick={showInfo}
      >
        <Icon icon={informationCircleOutline} />
      </button>
    </PickerRow>
  );
}
