import { useState } from 'react';
import { useQuery } from '#/core/state/useQuery';
import { useSearchText } from '#/core/state/useSearchText';
import { text } from '#/messages/text';
import type { SearchChoice } from '#/models/search/routes';
import { SearchField } from '#/views/input/SearchField';
import { LoadingPlaceholderList } from '#/views/loading/LoadingPlaceholderList';
import { AvatarImageView } from '#/views/media/AvatarImageView';
import { GroupPicture } from '#/views/media/GroupPicture';
import { QueryView } from '#/views/query/QueryView';
import { ChoiceList, type ChoiceListProps } from './ChoiceList';
import styles from './FoundChoices.module.css';
import { filterSearches, loadMissingNames } from './filterViews';

interface FoundChoicesProps extends Pick<ChoiceListProps, 'chosen' | 'onToggle'> {
  readonly kind: keyof typeof filterSearches;
}

const pictures = {
  people: ({ name, picture }: SearchChoice) => (
    <AvatarImageView address={picture} name={name} size={30} />
  ),
  groups: ({ picture }: SearchChoice) => <GroupPicture groupIcon={picture} size={30} />,
};

/** Lets the user select people or groups, from the current selection and the first results of a search. */
export function FoundChoices({ kind, chosen, onToggle }: FoundChoicesProps) {
  const search = useSearchText();
  const choices = useQuery(filterSearches[kind], search.term);
  const [given] = useState(chosen);
  const { value: named = given.filter(({ name }) => name) } = useQuery(loadMissingNames, given);
  // Keep deselected choices in the list, so that the user can select them again.
  const [toggled, setToggled] = useState<readonly SearchChoice[]>([]);
  const toggle = (choice: SearchChoice) => {
    setToggled([...toggled, choice]);
    onToggle(choice);
  };
  const others = (choices: readonly SearchChoice[]) => {
    const seen = new Map([...named, ...toggled].map((choice) => [choice.id, choice]));
    for (const { id } of choices) seen.delete(id);
    return search.term ? [] : [...seen.values()];
  };
  return (
    <>
      <div className={styles.search}>
        <SearchField search={search} hint={text('search')} />
      </div>
      <QueryView
        query={choices}
        loading={<LoadingPlaceholderList tile="avatarAndLine" count={8} />}
      >
        {(choices) =>
          choices.length > 0 ? (
            <ChoiceList
              choices={[...others(choices), ...choices]}
              chosen={chosen}
              onToggle={toggle}
              picture={pictures[kind]}
            />
          ) : (
            <p className={styles.nothing}>{text('no_result')}</p>
          )
        }
      </QueryView>
    </>
  );
}
