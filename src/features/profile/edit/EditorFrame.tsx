/*
 * Surrounds a profile form with the cancel and save bar, the draft note and a guard against
 * leaving. The form passes in its state and its own idea of whether something has changed.
 */
import type { ReactNode } from 'react';
import { text } from '#/messages/text';
import { useLeaveGuard } from '#/navigation/useLeaveGuard';
import { DraftNote } from '#/views/form/DraftNote';
import { AppScaffold } from '#/views/frame/AppScaffold';
import { BarButton } from '#/views/frame/BarButton';
import { CancelBar } from '#/views/frame/CancelBar';
import page from '#/views/theme/page.module.css';

interface EditorFrameProps {
  readonly form: {
    readonly save: () => unknown;
    readonly isSaving: boolean;
    readonly isUnsaved: boolean;
    /**
     * Keeps Save enabled even when hasChanged is false.
     */
    readonly hasSubmittedVersion: boolean;
    readonly showsDraft: boolean;
  };
  /**
   * Decided by each form, because they differ in what counts as a change, such as spaces around a
   * biography.
   */
  readonly hasChanged: boolean;
  readonly onCancel: () => void;
  readonly children: ReactNode;
}

/** The page around all profile forms. "Save" is enabled only after a change. */
export function EditorFrame(props: EditorFrameProps) {
  const { form, hasChanged, onCancel, children } = props;
  const { save, isSaving, isUnsaved } = form;
  // Both conditions are needed: edits that were undone by hand shouldn't hold the user back, and
  // neither should changes that are already saved.
  useLeaveGuard(hasChanged && isUnsaved);
  return (
    <AppScaffold
      topBar={
        <CancelBar
          title={text('edit_profile')}
          onCancel={onCancel}
          action={
            <BarButton
              isLoading={isSaving}
              disabled={!hasChanged && !form.hasSubmittedVersion}
              onClick={save}
            >
              {text('save')}
            </BarButton>
          }
        />
      }
    >
      <div className={page.parts} inert={isSaving}>
        <DraftNote isVisible={form.showsDraft} />
        {children}
      </div>
    </AppScaffold>
  );
}
