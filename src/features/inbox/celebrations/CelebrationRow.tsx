/*
 * Shows one celebration as an inbox row, with a badge on the person's avatar. The group's heading
 * is drawn above the row only where it is set, which is on the first row of a group. A tap hands
 * the whole celebration to `openCelebration`, which picks the destination.
 */
import { balloon, star } from 'ionicons/icons';
import { Icon } from '#/views/art/Icon';
import { BadgedAvatar } from '../BadgedAvatar';
import { InboxRow } from '../InboxRow';
import styles from './CelebrationRow.module.css';
import type { Celebration } from './celebrations';
import { openCelebration } from './openCelebration';

const birthdayStyle = { icon: balloon, tint: 1 };
const defaultStyle = { icon: star, tint: 3 };

export function CelebrationRow({ celebration }: { readonly celebration: Celebration }) {
  const { person, postType, heading, description } = celebration;
  // Only birthdays get the balloon. Work anniversaries, new hires and post types not known here
  // fall back to the star.
  const { icon, tint } = postType === 'today_birthday' ? birthdayStyle : defaultStyle;
  const picture = (
    <BadgedAvatar
      url={person.profileImage}
      name={person.name}
      badge={<Icon icon={icon} />}
      tint={tint}
    />
  );
  return (
    <>
      {heading && <h2 className={styles.heading}>{heading}</h2>}
      <InboxRow picture={picture} title={person.name} onOpen={() => openCelebration(celebration)}>
        <p className={styles.description}>{description}</p>
      </InboxRow>
    </>
  );
}
