import type { SuggestionCommentsDomain } from '#/models/awards/records';
import type { DecisionKind } from './decisions';

/** Returns the suggested comments for a decision, with the names of the nominees inserted. */
export function getSuggestions(
  kind: DecisionKind,
  comments: readonly SuggestionCommentsDomain[],
): readonly string[] {
  const decisionKind = kind === 'approve' ? 'approve' : 'decline';
  return comments
    .filter(({ caseType, comment }) => caseType === decisionKind && comment.trim() !== '')
    .map(insertNames);
}

function insertNames({ comment, userNamesList }: SuggestionCommentsDomain): string {
  if (userNamesList.length === 0) return comment;
  const names = userNamesList.join(', ');
  // Use a function, because names may contain special characters such as `$&`.
  return comment.replace(/\{\{\w+\}\}/g, () => names);
}
