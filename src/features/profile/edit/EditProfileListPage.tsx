/*
 * Edits one list of the user's own profile. OwnProfileQueryView supplies the profile, and ListForm
 * keeps two values in the form: the chosen entries and the text still in the input.
 * SelectedEntries and ExampleEntries both add through the same function, and EditorFrame saves.
 */
import { text } from '#/messages/text';
import type { ProfileList } from '#/models/profile/lists';
import type { ProfileUserEntity } from '#/models/profile/records';
import type { CloseFunction, PageProps } from '#/navigation/pages/pageTable';
import { showMessageAndClose } from '#/navigation/showMessageAndClose';
import { useEditForm } from '#/views/form/useEditForm';
import { addEntry, haveSameEntries, parseEntries, pickExamples } from '../listEntries';
import { profileLists } from '../profileLists';
import { EditorFrame } from './EditorFrame';
import { ExampleEntries } from './ExampleEntries';
import { OwnProfileQueryView } from './OwnProfileQueryView';
import { SelectedEntries } from './SelectedEntries';
import { listEdit } from './submissions';
import { useShuffledOptions } from './useShuffledOptions';

export const EditProfileListPage = (props: PageProps<'editProfileListSheet'>) => (
  <OwnProfileQueryView title={text('edit_profile')} initialData={props.profile}>
    {(person) => <ListForm person={person} list={props.list} close={props.close} />}
  </OwnProfileQueryView>
);

interface ListFormProps {
  readonly person: ProfileUserEntity;
  readonly list: ProfileList;
  readonly close: CloseFunction;
}

function ListForm({ person, list, close }: ListFormProps) {
  // The starting value of the form, and also what hasChanged compares against.
  const savedEntries = parseEntries(person.details[list.name]);
  // The list name stands where the other forms pass OWN_PROFILE_ID, so each list is edited under
  // its own key.
  const form = useEditForm(
    listEdit,
    list.name,
    { entries: savedEntries, typed: '' },
    {
      onSuccess: showMessageAndClose(close, 'showSuccessSnackBar'),
    },
  );
  const { setValue, watch } = form;
  const { entries, typed } = watch();
  // Without shouldDirty, setValue would change the value but not mark the form as edited.
  const setEntries = (newEntries: readonly string[]) =>
    setValue('entries', newEntries, { shouldDirty: true });
  const setTypedText = (text: string) => setValue('typed', text, { shouldDirty: true });
  const addTypedEntry = (entry: string) => setEntries(addEntry(entries, entry));
  /** Saving also adds the text that is still in the input. */
  const allEntries = addEntry(entries, typed.trim());
  // The save function takes no arguments, so the pending text must be in the form's entries before
  // it runs. With "Go" chosen and "R" still typed, the form holds both entries and an empty input
  // when saving starts.
  const saveAll = () => {
    setEntries(allEntries);
    setTypedText('');
    return form.save();
  };
  /** If the options fail to load, users can still type their entries. */
  const options = useShuffledOptions(list);
  // The frame gets saveAll in place of the form's own save. Text that is only typed counts as a
  // change too, because allEntries is compared. Removal goes by index, so taking the last entry
  // out of "R, Go, R" leaves the first "R" alone.
  return (
    <EditorFrame
      form={{ ...form, save: saveAll }}
      hasChanged={!haveSameEntries(allEntries, savedEntries)}
      onCancel={close}
    >
      <SelectedEntries
        {...profileLists[list.name]}
        entries={entries}
        options={options}
        inputText={typed}
        onInputChange={setTypedText}
        onAdd={addTypedEntry}
        onRemove={(removedIndex) =>
          setEntries(entries.filter((_, index) => index !== removedIndex))
        }
      />
      <ExampleEntries
        examples={pickExamples(options)}
        selectedEntries={entries}
        onChoose={addTypedEntry}
      />
    </EditorFrame>
  );
}
