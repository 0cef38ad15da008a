/*
 * Answers the two operations that create and change a group. Both wait for parseGroupForm, which
 * may store an uploaded picture, and then apply the finished form inside runWithOutcome. The reply
 * combines the outcome with the name, icon and type of the group, if there is one.
 */
import { GroupCreatedData, GroupUpdateResponseData } from '#/models/groups/replies';
import { createReply } from '../api/create-reply';
import { withTextSuccess } from '../api/find-group';
import { toStoredSource } from '../api/media-urls';
import type { OperationContext, OperationTable } from '../api/operation';
import { runWithOutcome } from '../api/outcome';
import { storeUpload } from '../api/store-upload';
import { getMap, getText, type Variables } from '../api/variables';
import type { Group } from '../company/groups/group';
import { GroupAdmin } from '../company/groups/group-admin';
import { changeGroup, createGroupFromForm, type GroupForm } from '../company/groups/group-form';
import { groups } from '../company/groups/groups';
import { groupIcon } from '../replies/groups';

export const operations: OperationTable = {
  'feed.mutation.create_group_query': async (variables, context) => {
    const { company, user } = context;
    // The form has to be complete before runWithOutcome, whose callback does not wait for
    // promises. An uploaded picture is therefore stored before it is known whether the group can
    // be created.
    const form = await parseGroupForm(getMap(variables, 'add_data'), context);
    const outcome = runWithOutcome('The group is there.', () =>
      createGroupFromForm(company, user, form),
    );
    // The outcome does not contain the new group, so it is read as the last of all groups. This
    // relies on new groups being added at the end and on there being no await in between. Without
    // the check for success, a failure would return the name of some older group.
    const createdGroup = outcome.success ? groups(company).all.at(-1) : undefined;
    return createReply(GroupCreatedData, {
      addGroup: {
        ...withTextSuccess(outcome),
        ...(createdGroup && toGroupName(createdGroup, context)),
      },
    });
  },

  'feed.mutation.update_query_query': async (variables, context) => {
    const { company, user } = context;
    const input = getMap(variables, 'update_data');
    const form = await parseGroupForm(input, context);
    const id = getText(input, 'group_id');
    // The group is looked up inside the callback, and changeGroup gets it together with the user
    // as a GroupAdmin, not as a bare group.
    const { success, message } = runWithOutcome('The group is up to date.', () =>
      changeGroup(company, new GroupAdmin(groups(company).get(id), user), form),
    );
    // Looked up again after the change, so the reply has the current values. If the change fails,
    // a group that exists is still described, and for an unknown id these fields are left out.
    const group = groups(company).find(id);
    return createReply(GroupUpdateResponseData, {
      updateGroup: {
        success: success === 1,
        message,
        ...(group && toGroupName(group, context)),
      },
    });
  },
};

/**
 * Reads the form of a group. Its picture is an uploaded file or one that the app offers. If both
 * are missing, the group keeps its picture.
 */
async function parseGroupForm(input: Variables, context: OperationContext): Promise<GroupForm> {
  // Only the first file is used, and any others are ignored.
  const [file] = context.files;
  const options = getText(input, 'group_icon');
  // Without a file this is undefined and nothing is stored, which lets the icon below fall back to
  // the offered picture.
  const uploadedPath = file && `media/download/${await storeUpload(context.company, file)}`;
  // An uploaded picture wins over group_icon if both are there. feed_visible may be 1, '1' or
  // true, while a missing value becomes NaN and makes the group not visible.
  return {
    name: getText(input, 'group_name'),
    description: getText(input, 'desc'),
    type: getText(input, 'type'),
    isVisible: Number(input.feed_visible) === 1,
    icon: uploadedPath ?? (options ? toStoredSource(options, context) : undefined),
  };
}

/**
 * Both replies spread these fields, so a change here affects creating and changing alike.
 */
const toGroupName = (group: Group, context: OperationContext) => ({
  groupId: group.id,
  groupName: group.name,
  groupIcon: groupIcon(group, context),
  type: group.type,
});
