/*
 * Draws feed cards behind a row of tabs. The name of the chosen tab is looked up in `samplePosts`,
 * while two extra names lead to the core value cards and to a paged feed that is read through
 * `getRelevantFeeds`. Taps on the post cards end in the console. The poll cache is filled during
 * the first render, before React gets to the cards below.
 */
import { IonToggle } from '@ionic/react';
import { useState } from 'react';
import { usePagedQuery } from '#/core/paging/usePagedQuery';
import { preferences } from '#/core/preferences/preferences';
import { CoreValueCard } from '#/features/awards/list/CoreValueCard';
import { FeedPostVariant } from '#/models/enumerations';
import { getRelevantFeeds } from '#/models/feed/operations';
import { postUpdates } from '#/models/feed/postUpdates';
import type { PostCardCallbacks } from '#/shared/posts/cards/callbacks';
import { PostCard } from '#/shared/posts/cards/PostCard';
import { cachePoll } from '#/shared/posts/cards/poll/pollCache';
import { SingleGroupContext } from '#/shared/posts/cards/singleGroupContext';
import { AppPagedListView } from '#/views/list/AppPagedListView';
import { Tabs } from '#/views/small/Tabs';
import { toOptions } from '../toOptions';
import { samplePolls } from './samplePolls';
import { sampleCoreValues, samplePosts } from './samplePosts';

/**
 * Takes the label first and the value later, so that `log('clap')` is itself a callback. The value
 * goes through string conversion, so a plain object would show as `[object Object]`.
 */
const log = (name: string) => (input: unknown) => console.info(`${name}: ${input}`);

const callbacks: PostCardCallbacks = {
  onClapToggle: log('clap'),
  onOpenDetails: log('details'),
  // The sheet becomes the label here, and the post the logged value.
  onOpenOptions: (post, sheet) => log(sheet)(post),
  onOpenGroup: log('group'),
};

/**
 * The last two names have no entry in `samplePosts`. They must match the strings compared in the
 * JSX below, or their tabs stay empty.
 */
const sampleKinds = [...Object.keys(samplePosts), 'core values', 'all of the company'];

export function PostsSection() {
  const [kind, setKind] = useState('thanks');
  // A state initializer runs once, and before the children render, which an effect would not. The
  // ids must equal the `pollId` values in `samplePosts`. Storing the preference isn't awaited.
  useState(() => {
    void preferences().set('user_id', '1');
    for (const [id, poll] of Object.entries(samplePolls)) cachePoll(id, poll);
  });
  const [isHome, setHome] = useState(true);
  return (
    <>
      <Tabs labels={toOptions(sampleKinds)} selected={kind} onSelect={setKind} isScrollable />
      <IonToggle
        style={{ marginInline: 16 }}
        checked={isHome}
        onIonChange={({ detail }) => setHome(detail.checked)}
      >
        On the home tab
      </IonToggle>
      <SingleGroupContext value={!isHome}>
        {samplePosts[kind]?.map((post) => (
          <PostCard
            key={post.postId}
            post={post}
            variant={FeedPostVariant.list}
            callbacks={callbacks}
          />
        ))}
      </SingleGroupContext>
      {kind === 'core values' &&
        sampleCoreValues.map((post) => (
          <div key={post.feedId} style={{ padding: '8px 16px' }}>
            <CoreValueCard post={post} />
          </div>
        ))}
      {kind === 'all of the company' && <CompanyFeed />}
    </>
  );
}

/**
 * Being a component of its own, it starts its query when its tab is opened, not with the section.
 * It is rendered outside `SingleGroupContext`, so the toggle doesn't reach it.
 */
function CompanyFeed() {
  const allPostsFilter = { isRecommended: false };
  const feed = usePagedQuery(getRelevantFeeds, allPostsFilter, { updatedBy: postUpdates });
  return (
    <AppPagedListView pagination={feed}>
      {(post) => <PostCard post={post} variant={FeedPostVariant.list} callbacks={callbacks} />}
    </AppPagedListView>
  );
}
