import type { ReactNode } from 'react';
import { text } from '#/messages/text';
import type { UserDetailsDataModel } from '#/models/people/records';
import { AvatarImageView } from '#/views/media/AvatarImageView';
import { NameAndDetail } from '#/views/small/NameAndDetail';
import { Citation } from './Citation';
import styles from './Statement.module.css';

interface StatementProps {
  /** `undefined` if the person has left the company. */
  readonly person: UserDetailsDataModel | undefined;
  /** The id of the signed-in user, whose name is shown as "You". */
  readonly userId: number;
  readonly message: string;
  readonly children?: ReactNode;
}

export function Statement({ person, userId, message, children }: StatementProps) {
  const fullName = person?.employeeFullName ?? '';
  const isUser = person?.employeeUserId === userId;
  return (
    <div className={styles.statement}>
      <div className={styles.person}>
        <AvatarImageView url={person?.profileImageDp} name={fullName} size={40} />
        <NameAndDetail
          name={isUser ? text('you') : fullName}
          detail={person?.employeeEmail ?? ''}
          isTruncated
        />
      </div>
      {message && <Citation message={message} />}
      {children}
    </div>
  );
}
