/*
 * Offers two ways to a group picture, a library of built-in icons and an upload, behind two tabs.
 * Both choices end in the same close function with a string, so the opener needn't know which tab
 * was used. Nothing is stored here: closing with a value is the whole effect.
 */
import { IonButton } from '@ionic/react';
import { imageOutline } from 'ionicons/icons';
import { useState } from 'react';
import { useAsyncAction } from '#/core/state/useAsyncAction';
import { text } from '#/messages/text';
import { builtInIconUrl } from '#/models/groups/builtInIcons';
import type { CloseFunction } from '#/navigation/pages/pageTable';
import { GroupIcon, groupIconCount } from '#/views/art/GroupIcon';
import { Icon } from '#/views/art/Icon';
import { Tabs } from '#/views/small/Tabs';
import { choosePicture } from './choosePicture';
import styles from './GroupIconPicker.module.css';

interface GroupIconPickerProps {
  readonly close: CloseFunction<string>;
}

/** Lets the user choose a picture. The result is the URL of a built-in icon or the file path of a photo. */
export function GroupIconPicker({ close }: GroupIconPickerProps) {
  // Only the selected tab's content is mounted, so switching tabs discards the other one's state.
  const [tab, setTab] = useState<'library' | 'upload'>('library');
  return (
    <>
      <Tabs
        labels={{ library: text('icon_library'), upload: text('upload') }}
        selected={tab}
        onSelect={setTab}
        fillsWidth
      />
      <div className={styles.choice}>
        {tab === 'library' ? <IconLibrary close={close} /> : <PhotoChoice close={close} />}
      </div>
    </>
  );
}

/**
 * Index and label differ by one: the first button has index 0, is read out with the number 1 and
 * closes with builtInIconUrl(0). The index must keep matching between GroupIcon and
 * builtInIconUrl, or the user would get another icon than the one tapped.
 */
function IconLibrary({ close }: GroupIconPickerProps) {
  return (
    <div className={styles.icons}>
      {Array.from({ length: groupIconCount }, (_, index) => (
        <button
          // biome-ignore lint/suspicious/noArrayIndexKey: the icons are fixed and have no other id
          key={index}
          type="button"
          className={styles.icon}
          aria-label={`${text('group_image')} ${index + 1}`}
          onClick={() => close(builtInIconUrl(index))}
        >
          <GroupIcon index={index} />
        </button>
      ))}
    </div>
  );
}

function PhotoChoice({ close }: GroupIconPickerProps) {
  const [choose] = useAsyncAction(async () => {
    // There is no path if the user selects nothing or selects a GIF, which choosePicture rejects
    // with a message. The sheet then stays open for another try.
    const path = await choosePicture();
    if (path) close(path);
  });
  return (
    <div className={styles.photo}>
      <Icon className={styles.frame} icon={imageOutline} />
      <IonButton onClick={() => choose()}>{text('upload_group_image_')}</IonButton>
    </div>
  );
}
