/*
 * Shows who is posting and in which group, with a button that hands the choice of another group to
 * the parent. A tooltip on that button tells users that the group is their default one. The group
 * and the text belong to the parent; the only state kept here is whether the hint is open. A
 * single timer opens it, and text or the tooltip itself closes it.
 */
import { chevronDown } from 'ionicons/icons';
import { use, useState } from 'react';
import { fullName } from '#/core/format/fullName';
import { usePreference } from '#/core/preferences/usePreference';
import { useQuery } from '#/core/state/useQuery';
import { useTimeout } from '#/core/state/useTimeout';
import { text } from '#/messages/text';
import { getUserDetailsCachedFirst } from '#/models/account/currentUser';
import { Icon } from '#/views/art/Icon';
import { PageContext } from '#/views/frame/PageContext';
import { AvatarImageView } from '#/views/media/AvatarImageView';
import { AnchoredTooltip } from '#/views/tooltip/AnchoredTooltip';
import styles from './PostTargetGroup.module.css';

const HINT_DELAY_MS = 2000;

interface PostTargetGroupProps {
  readonly groupId: string;
  readonly groupName: string;
  readonly onChange: () => void;
  /** Whether the user has entered text. This closes the hint, which would cover it. */
  readonly hasText: boolean;
}

export function PostTargetGroup({ groupId, groupName, onChange, hasText }: PostTargetGroupProps) {
  const user = useQuery(getUserDetailsCachedFirst, undefined);
  const [homeId, homeName] = [usePreference('groupID'), usePreference('groupName')];
  // An empty id doesn't count as the default group, even if the stored preference is empty too.
  const isHome = groupId !== '' && groupId === homeId;
  const [isHintOpen, setHintOpen] = useState(false);
  // Asked when the timer fires, not during rendering, so the answer fits the page as it is then.
  const { isTopEntry } = use(PageContext);
  // The timeout runs once, so users who choose another group or start to write don't see the hint again.
  useTimeout(() => setHintOpen(isHome && isTopEntry()), HINT_DELAY_MS);
  // Setting state during rendering makes React render again before it updates the screen. The test
  // of `isHintOpen` stops this after one extra pass.
  if (isHintOpen && hasText) setHintOpen(false);

  // This return has to stay below the hooks, which must run in the same order on each render.
  if (!user.value) return null;
  const name = fullName(user.value);
  return (
    <div className={styles.header}>
      <AvatarImageView url={user.value.profileImageDp} name={name} size={40} />
      <div className={styles.text}>
        <bdi className={styles.name}>{name}</bdi>
        <div className={styles.target}>
          {text('posting_in')}
          <AnchoredTooltip
            isOpen={isHintOpen}
            content={text('your_default_group_tooltip', homeName)}
            onClose={() => setHintOpen(false)}
          >
            <button type="button" className={styles.group} onClick={onChange}>
              <bdi className={styles.groupName}>{groupName}</bdi>
              <Icon icon={chevronDown} />
            </button>
          </AnchoredTooltip>
        </div>
      </div>
    </div>
  );
}
