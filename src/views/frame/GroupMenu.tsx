import { IonButton, IonItem, IonList, IonPopover } from '@ionic/react';
import { ellipsisVertical } from 'ionicons/icons';
import { useState } from 'react';
import { text } from '#/messages/text';
import { Icon } from '#/views/art/Icon';

/** The overflow menu of a group's page. */
export function GroupMenu({ onGroupInfo }: { readonly onGroupInfo: () => void }) {
  const [press, setPress] = useState<Event>();
  return (
    <>
      <IonButton
        aria-label={text('more_options')}
        aria-haspopup="menu"
        onClick={({ nativeEvent }) => setPress(nativeEvent)}
      >
        <Icon slot="icon-only" icon={ellipsisVertical} />
      </IonButton>
      <IonPopover
        isOpen={press !== undefined}
        event={press}
        onDidDismiss={() => setPress(undefined)}
        dismissOnSelect
        reference="trigger"
        alignment="end"
        arrow={false}
      >
        <IonList lines="none">
          <IonItem button detail={false} onClick={onGroupInfo}>
            {text('group_info')}
          </IonItem>
        </IonList>
      </IonPopover>
    </>
  );
}
