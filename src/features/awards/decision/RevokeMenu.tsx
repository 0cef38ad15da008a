import { IonButton } from '@ionic/react';
import { arrowUndoOutline, ellipsisVertical } from 'ionicons/icons';
import { text } from '#/messages/text';
import type { NominationDetailsDomain } from '#/models/awards/records';
import { chooseOption } from '#/navigation/chooseOption';
import { Icon } from '#/views/art/Icon';
import { openDecision } from './openDecision';

/** Opens the form that revokes an award. It is in a menu, so that nobody opens it by mistake. */
export function RevokeMenu({ nomination }: { readonly nomination: NominationDetailsDomain }) {
  const openMenu = async () => {
    const revoke = { label: 'revoke_award', icon: arrowUndoOutline } as const;
    if (await chooseOption([revoke])) openDecision('revoke', nomination);
  };
  return (
    <IonButton aria-label={text('more_options')} onClick={openMenu}>
      <Icon slot="icon-only" icon={ellipsisVertical} />
    </IonButton>
  );
}
