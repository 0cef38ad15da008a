import { IonButton } from '@ionic/react';
import { checkmarkCircle, personAdd } from 'ionicons/icons';
import { run } from '#/core/operations/run';
import { useWork } from '#/core/state/useWork';
import { text } from '#/messages/text';
import { joinGroup } from '#/models/groups/operations';
import type { GroupDetailsEntity } from '#/models/groups/records';
import { appNavigator } from '#/navigation/appNavigator';
import { Icon } from '#/views/art/Icon';

interface JoinGroupButtonProps {
  readonly group: Pick<GroupDetailsEntity, 'groupId' | 'loggedInUserType'>;
  readonly className?: string;
}

/** Lets a guest into an open group at once, and asks the admins of a closed one. */
export function JoinGroupButton({ group, className }: JoinGroupButtonProps) {
  const [join, isJoining] = useWork(async () => {
    const { message } = await run(joinGroup, group.groupId);
    appNavigator().showToast(message);
  });
  const isRequested = group.loggedInUserType === 'request_to_join';
  return (
    <IonButton className={className} disabled={isRequested || isJoining} onClick={() => join()}>
      <Icon slot="start" icon={isRequested ? checkmarkCircle : personAdd} />
      {text(isRequested ? 'requested' : 'join_group')}
    </IonButton>
  );
}
