import { text } from '#/messages/text';
import type { ProfileList } from '#/models/profile/lists';
import type { ProfileUserEntity } from '#/models/profile/records';
import type { Close, PageProps } from '#/navigation/pages/pageTable';
import { tellAndClose } from '#/navigation/tellAndClose';
import { useEditForm } from '#/views/form/useEditForm';
import { areSame, entriesOf, examplesOf, withEntry } from '../listEntries';
import { listLooks } from '../listLooks';
import { ChosenEntries } from './ChosenEntries';
import { listEdit } from './changes';
import { EditorFrame } from './EditorFrame';
import { Examples } from './Examples';
import { OwnProfile } from './OwnProfile';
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
  const saved = entriesOf(person.details[list.name]);
  const form = useEditForm(
    listEdit,
    list.name,
    { entries: saved, typed: '' },
    {
      done: tellAndClose(close, 'showSuccessSnackBar'),
    },
  );
  const { setValue, watch } = form;
  const { entries, typed } = watch();
  const setEntries = (next: readonly string[]) => setValue('entries', next, { shouldDirty: true });
  const type = (letters: string) => setValue('typed', letters, { shouldDirty: true });
  const add = (entry: string) => setEntries(withEntry(entries, entry));
  /** Saving adds the text that is still in the field. */
  const meant = withEntry(entries, typed.trim());
  const saveAll = () => {
    setEntries(meant);
    type('');
    return form.save();
  };
  /** If they fail to load, entries can still be typed. */
  const options = useShuffledOptions(list);
  return (
    <EditorFrame
      form={{ ...form, save: saveAll }}
      hasChanged={!areSame(meant, saved)}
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
