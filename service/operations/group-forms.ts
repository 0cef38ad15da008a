import { GroupCreatedData, GroupUpdateResponseData } from '#/models/groups/replies';
import { answer } from '../api/answer';
import { inText } from '../api/groups';
import type { Context, Operations } from '../api/operation';
import { outcomeOf } from '../api/outcome';
import { sourceOf } from '../api/sources';
import { keep } from '../api/uploads';
import { mapIn, textIn, type Variables } from '../api/variables';
import type { Group } from '../company/groups/group';
import { changeGroup, foundGroup, type GroupForm } from '../company/groups/group-form';
import { groups } from '../company/groups/groups';
import { Leading } from '../company/groups/leading';
import { groupIcon } from '../replies/groups';

export const operations: Operations = {
  'feed.mutation.create_group_query': async (variables, context) => {
    const { company, user } = context;
    const form = await formIn(mapIn(variables, 'add_data'), context);
    const outcome = outcomeOf('The group is there.', () => foundGroup(company, user, form));
    const created = outcome.success ? groups(company).all.at(-1) : undefined;
    return answer(GroupCreatedData, {
      addGroup: {
        ...inText(outcome),
        ...(created && namingOf(created, context)),
      },
    });
  },

  'feed.mutation.update_query_query': async (variables, context) => {
    const { company, user } = context;
    const given = mapIn(variables, 'update_data');
    const form = await formIn(given, context);
    const id = textIn(given, 'group_id');
    const { success, message } = outcomeOf('The group is up to date.', () =>
      changeGroup(company, new Leading(groups(company).get(id), user), form),
    );
    const group = groups(company).find(id);
    return answer(GroupUpdateResponseData, {
      updateGroup: {
        success: success === 1,
        message,
        ...(group && namingOf(group, context)),
      },
    });
  },
};

/**
 * Reads the form of a group. Its picture is an uploaded file or one that the app offers. If both
 * are missing, the group keeps its picture.
 */
async function formIn(given: Variables, context: Context): Promise<GroupForm> {
  const [file] = context.files;
  const offered = textIn(given, 'group_icon');
  const uploaded = file && `media/download/${await keep(context.company, file)}`;
  return {
    name: textIn(given, 'group_name'),
    description: textIn(given, 'desc'),
    type: textIn(given, 'type'),
    isVisible: Number(given.feed_visible) === 1,
    icon: uploaded ?? (offered ? sourceOf(offered, context) : undefined),
  };
}

const namingOf = (group: Group, context: Context) => ({
  groupId: group.id,
  groupName: group.name,
  groupIcon: groupIcon(group, context),
  type: group.type,
});
