import type { SuggestionCommentsDomain } from '#/models/awards/records';
import type { DecisionKind } from './decisions';

/** What an approver can say without typing, with the names of the nominees in their places. */
export function loadSuggestions(
  kind: DecisionKind,
  comments: readonly SuggestionCommentsDomain[],
): readonly string[] {
  const requested = kind === 'approve' ? 'approve' : 'decline';
  return comments
    .filter(({ caseType, comment }) => caseType === requested && comment.trim() !== '')
    .map(insertNames);
}

function insertNames({ comment, userNamesList }: SuggestionCommentsDomain): string {
  if (userNamesList.length === 0) return comment;
  const names = userNamesList.join(', ');
  // A function, since a name may hold what a replacement text would read as a sign.
  return comment.replace(/\{\{\w+\}\}/g, () => names);
}
