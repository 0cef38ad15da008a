import { useState } from 'react';
import { useQuery } from '#/core/state/useQuery';
import { text } from '#/messages/text';
import type { ProfileList } from '#/models/profile/lists';
import type { ProfileUserEntity } from '#/models/profile/records';
import type { Close, PageProps } from '#/navigation/pages/pageTable';
import { areSame, entriesOf, examplesOf, keptAs, offersFor, withEntry } from '../listEntries';
import { listLooks } from '../listLooks';
import { ChosenEntries } from './ChosenEntries';
import { EditorFrame } from './EditorFrame';
import { Examples } from './Examples';
import { OwnProfile } from './OwnProfile';
import { fetchShuffledOptions } from './options';
import { useSaveProfile } from './useSaveProfile';

/** Skills, languages or hobbies of one's own. */
export const EditProfileListPage = (props: PageProps<'editProfileListSheet'>) => (
  <OwnProfile title={text('edit_profile')} known={props.profile}>
    {(person) => <ListForm person={person} list={props.list} close={props.close} />}
  </OwnProfile>
);

interface ListFormProps {
  readonly person: ProfileUserEntity;
  readonly list: ProfileList;
  readonly close: Close;
}

function ListForm({ person, list, close }: ListFormProps) {
  const { details } = person;
  const saved = entriesOf(details[list.name]);
  const [entries, setEntries] = useState(saved);
  const [typed, type] = useState('');
  const [save, isSaving] = useSaveProfile(details, close);
  /** Without them one still adds what one types. */
  const options = useQuery(fetchShuffledOptions, list).value ?? [];
  const add = (entry: string) => setEntries(withEntry(entries, entry));
  /** Whoever saves means what still stands in the field as well. */
  const meant = withEntry(entries, offersFor(typed, [])[0] ?? '');
  return (
    <EditorFrame
      hasChanged={!areSame(meant, saved)}
      isSaving={isSaving}
      onSave={() => save({ [list.name]: keptAs(meant) })}
      onCancel={close}
    >
      <ChosenEntries
        {...listLooks[list.name]}
        entries={entries}
        options={options}
        typed={typed}
        onType={type}
        onAdd={add}
        onRemove={(removed) => setEntries(entries.filter((_, place) => place !== removed))}
      />
      <Examples examples={examplesOf(options)} chosen={entries} onChoose={add} />
    </EditorFrame>
  );
}
