import { text } from '#/messages/text';
import type { ProfileList } from '#/models/profile/lists';
import type { ProfileUserEntity, UserProfileDetailEntity } from '#/models/profile/records';
import type { Close, PageProps } from '#/navigation/pages/pageTable';
import { useKeptForm } from '#/views/form/useKeptForm';
import { areSame, entriesOf, examplesOf, keptAs, withEntry } from '../listEntries';
import { listLooks } from '../listLooks';
import { ChosenEntries } from './ChosenEntries';
import { EditorFrame } from './EditorFrame';
import { Examples } from './Examples';
import { OwnProfile } from './OwnProfile';
import { useSaveProfile } from './useSaveProfile';
import { useShuffledOptions } from './useShuffledOptions';

/** Edits the user's skills, languages or hobbies. */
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
  const draft = `${list.name} of the profile`;
  const saved = entriesOf(person.details[list.name]);
  const { setValue, watch, withChanges } = useKeptForm<ListEntries>(draft, {
    entries: saved,
    typed: '',
  });
  const { entries, typed } = watch();
  const setEntries = (next: readonly string[]) => setValue('entries', next, { shouldDirty: true });
  const type = (letters: string) => setValue('typed', letters, { shouldDirty: true });
  const add = (entry: string) => setEntries(withEntry(entries, entry));
  const changesIn = (details: UserProfileDetailEntity) => {
    const current = { entries: entriesOf(details[list.name]), typed: '' };
    return { [list.name]: keptAs(withChanges(current).entries) };
  };
  const [save, isSaving] = useSaveProfile(changesIn, { draft, close });
  /** Saving adds the text that is still in the field. */
  const meant = withEntry(entries, typed.trim());
  const saveAll = () => {
    setEntries(meant);
    type('');
    return save();
  };
  /** If they fail to load, entries can still be typed. */
  const options = useShuffledOptions(list);
  return (
    <EditorFrame
      hasChanged={!areSame(meant, saved)}
      isSaving={isSaving}
      onSave={saveAll}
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

interface ListEntries {
  readonly entries: readonly string[];
  /** What stands in the field, and isn't an entry yet. */
  readonly typed: string;
}
