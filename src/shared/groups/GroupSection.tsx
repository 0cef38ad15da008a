/*
 * Shows a titled list of groups in which a press on a row closes the surrounding sheet with that
 * group's id. `GroupSection` cuts the list to its limit and decides whether the heading offers the
 * full list. `SwitchRow` draws each group through `PickerRow` and adds a button for its details.
 */
import { checkmark, informationCircleOutline } from 'ionicons/icons';
import { text } from '#/messages/text';
import type { GroupListEntity } from '#/models/groups/records';
import type { CloseFunction } from '#/navigation/pages/pageTable';
import { GroupPicture } from '#/views/media/GroupPicture';
import { IconButton } from '#/views/small/IconButton';
import { SectionHeading } from '#/views/small/SectionHeading';
import styles from './GroupSection.module.css';
import { PickerRow, RowIcon } from './PickerRow';

/** The number of visible groups. All others are listed on a separate page. */
const MAX_VISIBLE_GROUPS = 5;

interface GroupSectionProps {
  readonly title: string;
  readonly groups: readonly GroupListEntity[];
  /**
   * Without an id no row matches, so the section has no check mark.
   */
  readonly selectedId?: string;
  readonly onSeeAll: () => void;
  readonly onShowInfo: (groupId: string) => void;
  /** Closes the sheet with the id of the selected group. */
  readonly close: CloseFunction<string>;
}

export function GroupSection(props: GroupSectionProps) {
  const { title, groups, selectedId, onSeeAll, onShowInfo, close } = props;
  // An empty section disappears together with its heading.
  if (groups.length === 0) return null;
  // Five groups all fit, so the heading gets no handler. With six, the first five are shown and
  // `onSeeAll` leads to the rest.
  return (
    <section>
      <div className={styles.header}>
        <SectionHeading
          title={title}
          onSeeAll={groups.length > MAX_VISIBLE_GROUPS ? onSeeAll : undefined}
        />
      </div>
      {groups.slice(0, MAX_VISIBLE_GROUPS).map((group) => (
        <SwitchRow
          key={group.groupId}
          group={group}
          isSelected={group.groupId === selectedId}
          onShowInfo={onShowInfo}
          close={close}
        />
      ))}
    </section>
  );
}

interface SwitchRowProps extends Pick<GroupSectionProps, 'onShowInfo' | 'close'> {
  readonly group: GroupListEntity;
  readonly isSelected: boolean;
}

function SwitchRow({ group, isSelected, onShowInfo, close }: SwitchRowProps) {
  const { groupId, groupIcon, groupName, newcount } = group;
  // The check mark takes the place of the group's picture in the selected row. The info button is
  // passed as a child, which `PickerRow` puts beside its main button, so pressing it doesn't also
  // select the group.
  return (
    <PickerRow
      picture={
        isSelected ? (
          <RowIcon icon={checkmark} isSelected />
        ) : (
          <GroupPicture groupIcon={groupIcon} size={36} />
        )
      }
      name={groupName}
      newCount={newcount}
      onPress={() => close(groupId)}
    >
      <IconButton
        className={styles.info}
        icon={informationCircleOutline}
        label={`${text('group_info')}: ${groupName}`}
        onClick={() => onShowInfo(groupId)}
      />
    </PickerRow>
  );
}
