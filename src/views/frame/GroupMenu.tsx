import { IonButton, IonItem, IonList, IonPopover } from '@ionic/react';
import { ellipsisVertical } from 'ionicons/icons';
import { use, useEffect, useState } from 'react';
import { text } from '#/messages/text';
import { Icon } from '#/views/art/Icon';
import { PageContext } from './PageContext';

/** The overflow menu of a group's page. */
export function GroupMenu({ onGroupInfo }: { readonly onGroupInfo: () => void }) {
  const [press, setPress] = useState<Event>();
  const isOpen = press !== undefined;
  const { beforeLeaving } = use(PageContext);
  // Going back closes what is on top: the menu, not the group.
  useEffect(() => {
    if (!isOpen) return;
    return beforeLeaving(async () => {
      setPress(undefined);
      return false;
    });
  }, [isOpen, beforeLeaving]);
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
        isOpen={isOpen}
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
