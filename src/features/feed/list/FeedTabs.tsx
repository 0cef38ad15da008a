import { text } from '#/messages/text';
import { Tabs } from '#/views/small/Tabs';

interface FeedTabsProps {
  readonly isRecommended: boolean;
  readonly onChange: (isRecommended: boolean) => void;
}

/** Chooses between the posts that matter to the user and all those of the company. */
export function FeedTabs({ isRecommended, onChange }: FeedTabsProps) {
  const labels = { recommended: text('recommended'), all_updates: text('all_updates') };
  return (
    <Tabs
      labels={labels}
      selected={isRecommended ? 'recommended' : 'all_updates'}
      onSelect={(name) => onChange(name === 'recommended')}
    />
  );
}
