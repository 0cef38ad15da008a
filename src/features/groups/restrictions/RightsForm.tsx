import { useState } from 'react';
import { run } from '#/core/operations/run';
import { equals } from '#/core/records/equality';
import { useWork } from '#/core/state/useWork';
import { text } from '#/messages/text';
import { updateMemberSettings } from '#/models/groups/operations';
import { useLeaveQuestion } from '#/navigation/useLeaveQuestion';
import { WorkButton } from '#/views/input/WorkButton';
import { RightsCards } from './RightsCards';
import styles from './RightsForm.module.css';
import type { Rights } from './rights';

interface RightsFormProps {
  readonly groupId: string;
  readonly before: Rights;
  readonly close: () => void;
}

export function RightsForm({ groupId, before, close }: RightsFormProps) {
  const [rights, setRights] = useState(before);
  const [save, isSaving] = useWork(async () => {
    await run(updateMemberSettings, { groupId, ...rights });
    close();
  });
  useLeaveQuestion(!equals(rights, before) && !isSaving);
  return (
    <div inert={isSaving}>
      <RightsCards rights={rights} onChange={(change) => setRights({ ...rights, ...change })} />
      <WorkButton
        className={styles.save}
        expand="block"
        isRunning={isSaving}
        onClick={() => save()}
      >
        {text('update')}
      </WorkButton>
    </div>
  );
}
