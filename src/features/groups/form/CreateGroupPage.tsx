import { useChange } from '#/core/changes/useChange';
import { text } from '#/messages/text';
import type { PageProps } from '#/navigation/pages/pageTable';
import { tellAndClose } from '#/navigation/tellAndClose';
import { useLeaveQuestion } from '#/navigation/useLeaveQuestion';
import { useDraftForm } from '#/views/form/useDraftForm';
import { AppScaffold } from '#/views/frame/AppScaffold';
import { BarButton } from '#/views/frame/BarButton';
import { CommonAppBar } from '#/views/frame/CommonAppBar';
import page from '#/views/theme/page.module.css';
import { groupCreation } from './changes';
import { GroupFormFields } from './GroupFormFields';
import { goOnEditing } from './goOnEditing';
import { emptyForm } from './groupForm';

/** Closes with the id of the new group. */
export function CreateGroupPage({ close }: PageProps<'createGroupScreen'>) {
  const { control, handleSubmit, formState, watch, draft } = useDraftForm('a new group', emptyForm);
  const groupName = watch('groupName').trim();
  const [create, isRunning] = useChange(groupCreation, {
    draft,
    done(result) {
      tellAndClose(() => close(result.groupId))(result);
    },
    continueEditing(result, before, after) {
      tellAndClose(close)(result);
      goOnEditing(result.groupId, { before, after });
    },
  });
  useLeaveQuestion(formState.isDirty && !isRunning);
  return (
    <AppScaffold
      topBar={
        <CommonAppBar
          title={text('create_group')}
          isClosing
          action={
            <BarButton
              isRunning={isRunning}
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
