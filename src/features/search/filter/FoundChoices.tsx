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

interface FoundChoicesProps extends Pick<ChoiceListProps, 'selectedChoices' | 'onToggle'> {
  readonly kind: keyof typeof filterSearches;
}

const pictures = {
  people: ({ name, picture }: SearchChoice) => (
    <AvatarImageView url={picture} name={name} size={30} />
  ),
  groups: ({ picture }: SearchChoice) => <GroupPicture groupIcon={picture} size={30} />,
};

/** Lets the user select people or groups, from the current selection and the first results of a search. */
export function FoundChoices({ kind, selectedChoices, onToggle }: FoundChoicesProps) {
  const search = useSearchText();
  const choices = useQuery(filterSearches[kind], search.term);
  const [initialChoices] = useState(selectedChoices);
  const { value: namedChoices = initialChoices.filter(({ name }) => name) } = useQuery(
    loadMissingNames,
    initialChoices,
  );
  // Keep deselected choices in the list, so that the user can select them again.
  const [toggledChoices, setToggledChoices] = useState<readonly SearchChoice[]>([]);
  const toggleSelection = (choice: SearchChoice) => {
    setToggledChoices([...toggledChoices, choice]);
    onToggle(choice);
  };
  const getUnlistedChoices = (choices: readonly SearchChoice[]) => {
    const unlistedChoices = new Map(
      [...namedChoices, ...toggledChoices].map((choice) => [choice.id, choice]),
    );
    for (const { id } of choices) unlistedChoices.delete(id);
    return search.term ? [] : [...unlistedChoices.values()];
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
              choices={[...getUnlistedChoices(choices), ...choices]}
              selectedChoices={selectedChoices}
              onToggle={toggleSelection}
              picture={pictures[kind]}
            />
          ) : (
            <p className={styles.empty}>{text('no_result')}</p>
          )
        }
      </QueryView>
    </>
  );
}
