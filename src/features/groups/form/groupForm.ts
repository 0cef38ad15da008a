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

/** What can be said of a group, new or not. */
export interface GroupForm {
  readonly groupName: string;
  readonly description: string;
  readonly groupType: string;
  readonly feedVisible: boolean;
  /** The path of a photo, or the address of a built-in picture or of the one that the group has. */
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

/** Gives the id of the new group. */
export async function createGroupFromForm(form: GroupForm): Promise<string> {
  const { picture, ...group } = trimFormValues(form);
  const { groupId } = isPhoto(picture)
    ? await run(createGroupWithIcon, group, { file: picture })
    : await run(createGroup, { ...group, groupIcon: closestBuiltInIcon(picture) });
  return groupId;
}

/** A picture that stays as it is doesn't travel. */
export async function updateGroupFromForm(
  groupId: string,
  form: GroupForm,
  before: GroupForm,
): Promise<void> {
  const { picture, ...fields } = trimFormValues(form);
  const group = { ...fields, groupId };
  const remains = picture !== '' && picture === before.picture;
  if (remains) await run(updateGroupWithIcon, group);
  else if (isPhoto(picture)) await run(updateGroupWithIcon, group, { file: picture });
  else await run(updateGroup, { ...group, groupIcon: closestBuiltInIcon(picture) });
}

const trimFormValues = ({ groupName, description, ...rest }: GroupForm) => ({
  ...rest,
  groupName: groupName.trim(),
  description: description.trim(),
});

const isPhoto = (picture: string) => picture !== '' && builtInIconIndex(picture) < 0;

/** A group without any picture gets the first one. */
const closestBuiltInIcon = (picture: string) => builtInIconUrl(builtInIconIndex(picture));
