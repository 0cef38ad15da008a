import { useQuery } from '#/core/state/useQuery';
import { text } from '#/messages/text';
import { fetchPredefinedApproverComments } from '#/models/awards/operations';
import type { DecisionKind } from './decisions';
import styles from './Suggestions.module.css';
import { getSuggestions } from './suggestions';

interface SuggestionsProps {
  readonly kind: DecisionKind;
  readonly nominationId: string;
  readonly onPick: (message: string) => void;
}

/** Suggested comments for a decision. If they fail to load, the form works without them. */
export function Suggestions({ kind, nominationId, onPick }: SuggestionsProps) {
  const comments = useQuery(fetchPredefinedApproverComments, nominationId);
  const suggestions = getSuggestions(kind, comments.value ?? []);
  if (suggestions.length === 0) return null;
  return (
    <div className={styles.suggestions}>
      <p className={styles.title}>{text('few_suggestions')}</p>
      <div className={styles.strip}>
        {suggestions.map((suggestion) => (
          <button
            key={suggestion}
            type="button"
            className={styles.suggestion}
            dir="auto"
            onClick={() => onPick(suggestion)}
          >
            {suggestion}
          </button>
        ))}
      </div>
    </div>
  );
}
