import { IonButton } from '@ionic/react';
import { text } from '#/messages/text';
import { Padlock } from '#/views/art/Padlock';
import { EmptyState } from '#/views/loading/EmptyState';

/** A group that keeps its posts to its members. */
export function ClosedGroupView({ onJoin }: { readonly onJoin: () => void }) {
  return (
    <EmptyState
      picture={<Padlock />}
      title={text('discussions_only_viewed_members')}
      message={text('send_joining_request_group')}
      action={<IonButton onClick={onJoin}>{text('join_group')}</IonButton>}
    />
  );
}
