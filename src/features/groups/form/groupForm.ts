import { run } from '#/core/operations/run';
import { builtInIconIndex, builtInIconUrl } from '#/models/groups/builtInIcons';
import { groupIconSource } from '#/models/groups/groupIcon';
import {
  createGroup,
  createGroupWithIcon,
  updateGroup,
  updateGroupWithIcon,
} from '#/models/groups/operations';
import type { GroupInfoDetailsEntity } from '#/models/groups/records';

export interface GroupForm {
  readonly groupName: string;
  readonly description: string;
  readonly groupType: string;
  readonly feedVisible: boolean;
  /** The file path of a new photo, or the URL of a built-in icon or of the current picture. */
  readonly picture: string;
}

export const emptyForm: GroupForm = {
  groupName: '',
  description: '',
  groupType: 'open',
  feedVisible: true,
  picture: '',
};

export const toGroupForm = (group: GroupInfoDetailsEntity): GroupForm => ({
  groupName: group.groupName,
  description: group.description,
  groupType: group.groupType,
  feedVisible: group.feedVisible === 1,
  picture: groupIconSource(group.groupIcon),
});

export async function createGroupFromForm(form: GroupForm): Promise<string> {
  const { picture, ...group } = trimFormValues(form);
  const { groupId } = isPhoto(picture)
    ? await run(createGroupWithIcon, group, { file: picture })
    : await run(createGroup, { ...group, groupIcon: closestBuiltInIcon(picture) });
  return groupId;
}

/** Updates a group. The picture is only sent if it has changed. */
export async function updateGroupFromForm(
  groupId: string,
  form: GroupForm,
  previousForm: GroupForm,
): Promise<void> {
  const { picture, ...fields } = trimFormValues(form);
  const group = { ...fields, groupId };
  const isUnchanged = picture !== '' && picture === previousForm.picture;
  if (isUnchanged) await run(updateGroupWithIcon, group);
  else if (isPhoto(picture)) await run(updateGroupWithIcon, group, { file: picture });
  else await run(updateGroup, { ...group, groupIcon: closestBuiltInIcon(picture) });
}

const trimFormValues = ({ groupName, description, ...rest }: GroupForm) => ({
  ...rest,
  groupName: groupName.trim(),
  description: description.trim(),
});

const isPhoto = (picture: string) => picture !== '' && builtInIconIndex(picture) < 0;

/** Returns the URL of a built-in icon. The first one is the default. */
const closestBuiltInIcon = (picture: string) => builtInIconUrl(builtInIconIndex(picture));
