/*
 * Shows the form for a new group and publishes it. useDraftForm holds the input together with a
 * draft, and useSubmission sends it through groupCreation. While that runs, the fields are inert
 * and the button shows that it is loading. The page then closes, in one case going on to the
 * editor of the group just created.
 */
import { useSubmission } from '#/core/outbox/useSubmission';
import { text } from '#/messages/text';
import type { PageProps } from '#/navigation/pages/pageTable';
import { showMessageAndClose } from '#/navigation/showMessageAndClose';
import { useLeaveGuard } from '#/navigation/useLeaveGuard';
import { useDraftForm } from '#/views/form/useDraftForm';
import { AppScaffold } from '#/views/frame/AppScaffold';
import { BarButton } from '#/views/frame/BarButton';
import { CommonAppBar } from '#/views/frame/CommonAppBar';
import page from '#/views/theme/page.module.css';
import { GroupFormFields } from './GroupFormFields';
import { emptyForm } from './groupForm';
import { openGroupEditor } from './openGroupEditor';
import { groupCreation } from './submissions';

/** The result of this page is the id of the new group. */
export function CreateGroupPage({ close }: PageProps<'createGroupScreen'>) {
  const { control, handleSubmit, formState, watch, draft } = useDraftForm('a new group', emptyForm);
  // Trimmed, so that a name of spaces alone keeps the publish button disabled.
  const groupName = watch('groupName').trim();
  const [create, isRunning] = useSubmission(groupCreation, {
    draft,
    // The extra function passes the new group's id to close, which makes it the result of the
    // page.
    onSuccess(result) {
      showMessageAndClose(() => close(result.groupId))(result);
    },
    // Here the page closes without passing the id itself, and the editor opens with both states of
    // the form, so that the later changes can be carried over to the group.
    continueEditing(result, before, after) {
      showMessageAndClose(close)(result);
      openGroupEditor(result.groupId, { before, after });
    },
  });
  // Input that is being sent no longer holds the user back.
  useLeaveGuard(formState.isDirty && !isRunning);
  return (
    <AppScaffold
      topBar={
        <CommonAppBar
          title={text('create_group')}
          hasCloseIcon
          action={
            <BarButton
              isLoading={isRunning}
              disabled={groupName === ''}
              onClick={handleSubmit(create)}
            >
              {text('publish')}
            </BarButton>
          }
        />
      }
    >
      <div inert={isRunning} className={page.parts}>
        <GroupFormFields control={control} />
      </div>
    </AppScaffold>
  );
}
