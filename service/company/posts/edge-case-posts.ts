import { files } from '../files';
import { groups } from '../groups/groups';
import { people } from '../people/people';
import { maliciousPosts, slowPictures } from './malicious-posts';
import { COMPANY_AUTHOR_ID, type PostKind } from './post';
import type { PostWriter } from './post-writer';

/**
 * Creates incomplete, unknown and hostile posts, which the app has to survive. Real backends
 * contain such data after years of use. The posts are in a separate group, together with normal
 * ones.
 */
export function createEdgeCasePosts(writer: PostWriter): void {
  const group = groups(writer.company).all.find(({ name }) => name === 'Lost and Found');
  if (!group) return;
  const [anybody] = people(writer.company).all.slice(-1);
  const write = (text: string, draft: Omit<Parameters<PostWriter['write']>[0], 'text' | 'group'>) =>
    writer.write({ ...draft, text, group });
  const inOrder = (text: string) => write(text, { kind: 'post' });

  inOrder('Found: one umbrella, one glove, one post without a body.');
  write('', { kind: 'post' }).message = 'Written before there was rich text.';
  write('', { kind: 'post' }).message = '{"blocks":[],"entityMap":{}}';
  write('Whoever wrote this has left us since.', { kind: 'post', authorId: 999_999 });
  write('The photo that belongs here is gone.', {
    kind: 'post',
    attachments: [
      { name: 'Gone.jpg', type: 'image/jpeg', source: 'media/download/nowhere/gone.jpg' },
    ],
  });
  write('A podium for one.', {
    kind: 'leaderboard',
    authorId: COMPANY_AUTHOR_ID,
    people: anybody ? [anybody] : [],
  });
  write('A celebration of nobody.', { kind: 'today_birthday', authorId: COMPANY_AUTHOR_ID });
  write('A kind of post that came and went.', { kind: 'intro_post' as PostKind });
  for (const { path, content } of slowPictures) {
    const file = { content: new TextEncoder().encode(content), type: 'image/svg+xml' };
    files(writer.company).put(path, file);
  }
  for (const { text, message, attachments = [] } of maliciousPosts) {
    const post = write(text, { kind: 'post', attachments });
    post.message = message ?? post.message;
    post.comments = post.comments.map((comment) => ({ ...comment, message: post.message }));
  }
  inOrder('If you have read this far, nothing is lost.');
}
