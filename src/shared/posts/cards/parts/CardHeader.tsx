/*
 * Lays out the top of a card: a picture, the caller's content and a button for more options.
 * Celebrations and ordinary posts share it and differ in what they pass in.
 */
import { ellipsisVertical } from 'ionicons/icons';
import type { ReactNode } from 'react';
import { text } from '#/messages/text';
import { Icon } from '#/views/art/Icon';
import { IconButton } from '#/views/small/IconButton';
import type { PostCardProps } from '../callbacks';
import styles from './CardHeader.module.css';

interface CardHeaderProps extends Pick<PostCardProps, 'post' | 'callbacks'> {
  /** A photo, or an icon for the type of post. */
  readonly picture: ReactNode;
  readonly children: ReactNode;
}

export function CardHeader({ post, callbacks, picture, children }: CardHeaderProps) {
  // The second argument tells the callback which button was pressed. The action bar calls the same
  // callback with "share".
  return (
    <header className={styles.header}>
      {picture}
      <div className={styles.content}>{children}</div>
      <IconButton
        className={styles.options}
        icon={ellipsisVertical}
        label={text('more_options')}
        onClick={() => callbacks.onOpenOptions(post, 'more')}
      />
    </header>
  );
}

/**
 * Fills the picture slot when an icon stands for the type of post.
 */
export function CardIcon({ icon }: { readonly icon: string }) {
  return (
    <span className={styles.icon}>
      <Icon icon={icon} />
    </span>
  );
}
