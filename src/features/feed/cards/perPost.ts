import type { PostDetailsEntity } from '#/models/feed/records';

/** Works something out once for each post, however often its card is drawn. */
export function perPost<T>(
  workOut: (post: PostDetailsEntity) => T,
): (post: PostDetailsEntity) => T {
  const known = new WeakMap<PostDetailsEntity, { readonly value: T }>();
  return (post) => {
    let found = known.get(post);
    if (!found) {
      found = { value: workOut(post) };
      known.set(post, found);
    }
    return found.value;
  };
}
