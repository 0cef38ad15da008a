import { useEffect } from 'react';
import type { FeedBloc } from '../feedBloc';
import { PostOutlineSeen } from '../feedEvents';
import styles from './PostOutlineView.module.css';

/** As long as it takes to look at a post, rather than to pass it. */
const glance = 150;

interface PostOutlineViewProps {
  readonly bloc: FeedBloc;
  readonly postId: string;
}

/** Stands for a post of which only the outline is left, and asks for the post once somebody looks. */
export function PostOutlineView({ bloc, postId }: PostOutlineViewProps) {
  useEffect(() => {
    const timer = setTimeout(() => bloc.add(new PostOutlineSeen({ postId })), glance);
    return () => clearTimeout(timer);
  }, [bloc, postId]);
  return <div className={styles.outline} />;
}
