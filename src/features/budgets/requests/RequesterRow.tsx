import type { RequestedByYouModel } from '#/models/budgets/records';
import { relativeTimeText } from '#/views/format/ages';
import { AvatarImageView } from '#/views/media/AvatarImageView';
import { DetailText } from '#/views/small/DetailText';
import styles from './RequesterRow.module.css';

/** Who asks for points, and since when. */
export function RequesterRow({ request }: { readonly request: RequestedByYouModel }) {
  const { requesterName: requester, dateCreated } = request;
  return (
    <span className={styles.row}>
      <AvatarImageView address={requester.dpImage} name={requester.name} />
      <span className={styles.about}>
        <bdi className={styles.name}>{requester.name}</bdi>
        <DetailText className={styles.email}>{requester.email}</DetailText>
      </span>
      <span className={styles.age}>{relativeTimeText(dateCreated)}</span>
    </span>
  );
}
