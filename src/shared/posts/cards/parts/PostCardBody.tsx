/*
 * Frames the content of a card with the common header above and the action bar below. Cards spread
 * their own props into it, so both ends get the same post and callbacks.
 */
import type { ReactNode } from 'react';
import { FeedPostVariant } from '#/models/enumerations';
import type { PostCardProps } from '../callbacks';
import { PostActionBar } from './PostActionBar';
import styles from './PostCardBody.module.css';
import { PostCardHeader } from './PostCardHeader';

export function PostCardBody(props: PostCardProps & { readonly children: ReactNode }) {
  const { post, variant, callbacks, children } = props;
  return (
    <div className={variant === FeedPostVariant.list ? styles.inList : styles.inDetails}>
      <PostCardHeader post={post} callbacks={callbacks} />
      {children}
      <PostActionBar post={post} callbacks={callbacks} />
    </div>
  );
}
