/*
 * Lets the user set who may join a group and who may read its posts. Each change goes through
 * choose, which updates a ref and the state together: the state drives what is rendered, the ref
 * serves the leave guard. The sheet closes with a Privacy value through the button or by going
 * back.
 */
import { IonButton, IonCheckbox, IonRadio, IonRadioGroup } from '@ionic/react';
import { use, useEffect, useRef, useState } from 'react';
import { text } from '#/messages/text';
import type { CloseFunction } from '#/navigation/pages/pageTable';
import { PageContext } from '#/views/frame/PageContext';
import styles from './GroupPrivacySheet.module.css';

export interface Privacy {
  readonly isClosed: boolean;
  /** Whether non-members can read the posts of a closed group. */
  readonly isVisible: boolean;
}

interface GroupPrivacySheetProps {
  /**
   * Read on the first render only; later values of this prop don't change the choice.
   */
  readonly initialPrivacy: Privacy;
  readonly close: CloseFunction<Privacy>;
}

export function GroupPrivacySheet({ initialPrivacy, close }: GroupPrivacySheetProps) {
  const [{ isClosed, isVisible }, setChoice] = useState(initialPrivacy);
  // The latest choice, in case the user goes back before the sheet is re-rendered.
  const latestChoice = useRef(initialPrivacy);
  // Merges one change into the latest choice. From open and visible, tapping the private option
  // gives closed and visible; clearing the checkbox then gives closed and not visible. Going back
  // to the public option keeps isVisible false, although the checkbox is hidden, so a reader of
  // the result has to look at isClosed first.
  const choose = (changes: Partial<Privacy>) => {
    latestChoice.current = { ...latestChoice.current, ...changes };
    setChoice(latestChoice.current);
  };
  // The value that setLeaveGuard returns becomes the cleanup of the effect below.
  const { setLeaveGuard } = use(PageContext);
  // Going back saves the choice, as "Update" does. A tap outside the sheet discards it.
  useEffect(
    () =>
      setLeaveGuard(async (isBack) => {
        // The effect doesn't run again when the choice changes, so a value from the state would be
        // the one from the render that set the guard. The ref gives the current one.
        if (isBack) close(latestChoice.current);
        // When going back, close has already been called with the choice, so the guard answers
        // false to stop a second closing without a result.
        return !isBack;
      }),
    [setLeaveGuard, close],
  );
  return (
    <div className={styles.sheet}>
      <IonRadioGroup
        value={isClosed ? 'closed' : 'open'}
        onIonChange={({ detail }) => choose({ isClosed: detail.value === 'closed' })}
      >
        <IonRadio className={styles.option} labelPlacement="start" value="open">
          <span className={styles.name}>{text('public_group')}</span>
          <span className={styles.description}>{text('anyone_join_group')}</span>
        </IonRadio>
        <IonRadio className={styles.option} labelPlacement="start" value="closed">
          <span className={styles.name}>{text('private_group')}</span>
          <span className={styles.description}>{text('need_acceptance_join')}</span>
        </IonRadio>
      </IonRadioGroup>
      {isClosed && (
        <IonCheckbox
          className={styles.option}
          checked={isVisible}
          onIonChange={({ detail }) => choose({ isVisible: detail.checked })}
        >
          <span className={styles.description}>{text('close_group_checkbox_message')}</span>
        </IonCheckbox>
      )}
      <IonButton expand="block" onClick={() => close({ isClosed, isVisible })}>
        {text('update')}
      </IonButton>
    </div>
  );
}
