/*
 * Checks what the functions that create and update a group send to the service. captureRequest
 * saves a form against a MemoryBackend and reads the recorded body back, whether it is JSON or a
 * form with a file. The two tables then vary the picture, because it decides both the kind of body
 * and whether group_icon is sent.
 */
import { expect, it } from 'vitest';
import { jsonReply, MemoryBackend } from '#/core/network/memoryBackend';
import { builtInIconUrl } from '#/models/groups/builtInIcons';
import { createFilePath } from '#/platform/files';
import { createGroupFromForm, emptyForm, type GroupForm, updateGroupFromForm } from './groupForm';

const photo = createFilePath(new Blob(['a photo']), 'us.png');
const currentPicture = 'https://company.example/media/shown.png';
const defaultIcon = builtInIconUrl(0);

/** Returns the variables of the request, and whether it contains a photo. */
async function captureRequest(save: (form: GroupForm) => Promise<unknown>, picture: string) {
  // Holds the answers to both mutations, so one reply serves creating and updating.
  const successReply = jsonReply({
    data: { addGroup: { success: '1', group_id: 'g1' }, updateGroup: { success: true } },
  });
  const backend = new MemoryBackend({ graph: successReply, _query: successReply });
  // The spaces around the name are deliberate: the expected group_name is Sailors, which shows
  // that it gets trimmed.
  await save({ ...emptyForm, groupName: ' Sailors ', groupType: 'closed', picture });
  const [body] = backend.sentBodies;
  const isForm = body instanceof Blob;
  const text = isForm ? await body.text() : JSON.stringify(body);
  // In a form body the JSON is just one part. The dot doesn't match line breaks, so the match runs
  // from the first opening brace to the last closing one on that line. Without a match, parsing
  // the empty text throws and the test fails.
  const { variables } = JSON.parse(/\{.*\}/.exec(text)?.[0] ?? '');
  return { ...variables, isForm, hasPhoto: text.includes('a photo') };
}

/**
 * Shared by both tables; desc and feed_visible follow from emptyForm, as captureRequest doesn't
 * set them.
 */
const fields = { group_name: 'Sailors', type: 'closed', desc: '', feed_visible: 1 };

it.each([
  ['no picture', '', { group_icon: defaultIcon }, { isForm: false }],
  ['a built-in icon', builtInIconUrl(8), { group_icon: builtInIconUrl(8) }, { isForm: false }],
  ['a photo', photo, {}, { isForm: true, hasPhoto: true }],
])('creates a group with %s', async (_, picture, icon, form) => {
  const request = await captureRequest(createGroupFromForm, picture);
  expect(request).toMatchObject({ add_data: { ...fields, ...icon }, ...form });
});

// Each row gives the picture before, the picture after, the expected icon and the expected kind of
// body. A kept picture is still sent as a form, but without a file.
it.each([
  ['keeps its picture', currentPicture, currentPicture, {}, { isForm: true, hasPhoto: false }],
  ['gets a new photo', currentPicture, photo, {}, { isForm: true, hasPhoto: true }],
  ['gets its first photo', '', photo, {}, { isForm: true, hasPhoto: true }],
  [
    'gets a built-in icon',
    currentPicture,
    defaultIcon,
    { group_icon: defaultIcon },
    { isForm: false },
  ],
  ['still has no picture', '', '', { group_icon: defaultIcon }, { isForm: false }],
])('updates a group that %s', async (_, previousPicture, picture, icon, form) => {
  const save = (form: GroupForm) =>
    updateGroupFromForm('g1', form, { ...emptyForm, picture: previousPicture });
  const request = await captureRequest(save, picture);
  expect(request).toMatchObject({ update_data: { ...fields, group_id: 'g1', ...icon }, ...form });
  // toMatchObject ignores additional keys, so a group_icon sent by mistake would go unnoticed
  // without this check.
  expect('group_icon' in request.update_data).toBe('group_icon' in icon);
});
