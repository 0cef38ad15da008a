/*
 * Runs the web app in a browser page, while `SimulatedPhone` plays the native side. Tests change
 * what a plugin answers through `pluginReplies`, read what the app asked for with `callsOf`, and
 * send native events with `notifyListeners`. `openApp` comes before `signIn`, and a reply must be
 * replaced before the step that triggers its call. `webViews.visibleView` is the path of the web
 * page that covers the app, or undefined if none does.
 */
import { photo } from './support/chooseFiles';
import { getButton } from './support/getButton';
import { getOpenView } from './support/getOpenView';
import { openComposer, postTextField } from './support/newPost';
import { waitForPostPage } from './support/postPage';
import { signIn, signOut } from './support/signIn';
import { SimulatedPhone } from './support/simulatedPhone';
import { expect, maya, test, tomas } from './support/test';

test('on phones, the session is stored in the keychain, and notifications open their pages', async ({
  page,
  backendUrl,
}) => {
  const phone = new SimulatedPhone(page, backendUrl);
  await phone.openApp();
  await signIn(page, maya);
  // Pictures need the session, which phones send with a native HTTP client.
  await expect(page.getByRole('article').locator('img[src]').first()).toBeVisible();
  // Searching the calls as JSON finds the session however deeply it is nested. It must reach the
  // secure storage and must not appear in the plain preferences.
  expect(JSON.stringify(phone.callsOf('SecureStorage.internalSetItem'))).toContain('a_t=');
  expect(JSON.stringify(phone.callsOf('Preferences.set'))).not.toContain('a_t=');

  // The app must not ask for permission again right after a rejection.
  const plugins = ['FirebaseMessaging', 'LocalNotifications'];
  // Either plugin can show the permission prompt, so their requests are counted together.
  const permissionRequests = plugins.flatMap((plugin) =>
    phone.callsOf(`${plugin}.requestPermissions`),
  );
  expect(permissionRequests).toHaveLength(1);

  const message = {
    id: '1',
    title: 'The month is over',
    data: { action_link: 'home/merchandise' },
  };
  await phone.notifyListeners('FirebaseMessaging', 'notificationReceived', {
    notification: message,
  });
  // The app answers a message that arrives while it is open by scheduling a local notification.
  // Until then there is no call, and the poll sees undefined.
  const getNotifications = () => phone.callsOf('LocalNotifications.schedule').at(-1)?.notifications;
  // With exact notifications, Android would ask for the permission to set alarms.
  await expect
    .poll(getNotifications)
    .toMatchObject([{ title: message.title, isExactNotification: false }]);
  // Hands back the very object that the app scheduled, so the test only passes if the link of the
  // message is still in it.
  const [notification] = getNotifications() as object[];
  await phone.notifyListeners('LocalNotifications', 'localNotificationActionPerformed', {
    notification,
  });
  // The app has no page for this link, and shows an error.
  await expect(page.getByText("Something's wrong here")).toBeVisible();

  phone.pluginReplies['Browser.open'] = () => {
    throw new Error('Managed phones may have no browser');
  };
  // The dialog must contain the whole address including its query, so that users can still copy or
  // read it where no browser opens.
  const lunchUrl = 'https://lunch.example/today?table=12&guests=a-rather-long-list-of-names';
  await phone.tapNotification(lunchUrl);
  await expect(page.getByRole('alertdialog')).toContainText(lunchUrl);

  // Android's keystore sometimes fails temporarily.
  for (const call of ['SecureStorage.internalGetPrefixedKeys', 'SecureStorage.internalGetItem']) {
    const originalReply = phone.pluginReplies[call];
    // Each of the two calls has its own counter. With 3, the first three calls throw, and the
    // fourth gets the original reply.
    let failures = 3;
    phone.pluginReplies[call] = (entry) => {
      if (failures-- > 0) throw new Error('An OS error occurred (KeyStoreException)');
      return originalReply?.(entry);
    };
  }
  // The reload makes the app read the session from the storage again. The feed must appear without
  // another sign-in, although the first reads fail.
  await page.reload();
  await expect(page.getByRole('article').first()).toBeVisible();
});

test('reloading the app on a locked iPhone keeps the user signed in', async ({
  page,
  backendUrl,
}) => {
  const phone = new SimulatedPhone(page, backendUrl, 'ios');
  await phone.openApp();
  await signIn(page, maya);
  const picture = page.getByRole('article').locator('img[src]').first();
  await expect(picture).toBeVisible();

  // The picture needs the session, so seeing it again proves that the session could be read in
  // this state.
  phone.keychain.phone = 'locked';
  await page.reload();
  await expect(picture).toBeVisible();

  // In this state the app can't get the session yet. It must offer a retry instead of treating the
  // user as signed out.
  phone.keychain.phone = 'just started';
  await page.reload();
  await expect(getButton(page, 'Try Again')).toBeVisible();
  phone.keychain.phone = 'open';
  // Nobody presses the retry button. The event that browsers send when a page is shown again must
  // be enough to load the session.
  await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')));
  await expect(picture).toBeVisible();
});

test('on phones, the link that started the app opens only once, even after a reload or sign-out', async ({
  page,
  backendUrl,
}) => {
  const phone = new SimulatedPhone(page, backendUrl);
  const leaderboard = page.getByRole('heading', { name: 'Leaderboard' });
  // The link is passed at the start, when nobody is signed in, so the app must keep it until the
  // sign-in is complete.
  await phone.openApp('https://teams-testing.morvane.example/home/leaderboard');
  await signIn(page, maya);
  await expect(leaderboard).toBeVisible();
  await page.reload();
  await signOut(page);
  await signIn(page, tomas);
  // Wait for the feed first. Before it loads, the heading is hidden anyway, and the next check
  // would prove nothing.
  await expect(page.getByRole('article').first()).toBeVisible();
  await expect(leaderboard).toBeHidden();
});

test('on phones, a web page is hidden while a notification opens another page', async ({
  page,
  backendUrl,
}) => {
  const phone = new SimulatedPhone(page, backendUrl);
  const { webViews } = phone;
  const survey = '/chef/home/take-survey/7';
  const surveyPath = '/chef/home/take-survey/8';
  // Returns a new poll for each expectation, because the view changes some time after the tap.
  const expectVisibleView = () => expect.poll(() => webViews.visibleView);
  await phone.openApp();
  await signIn(page, maya);
  await expect(page.getByRole('article').first()).toBeVisible();
  await phone.tapNotification('home/take-survey/7');
  await expectVisibleView().toBe(survey);

  const errorMessage = page.getByText("Something's wrong here");
  await phone.tapNotification('home/merchandise');
  await expect(errorMessage).toBeVisible();
  // The web page lies above the app, so it would cover the error if it stayed visible.
  await expectVisibleView().toBeUndefined();
  await phone.pressBack();
  await expectVisibleView().toBe(survey);
  // Still a single call: the survey was hidden and shown again, not loaded a second time, which
  // would lose the answers typed into it.
  expect(phone.callsOf('CapgoInAppBrowser.openWebView')).toHaveLength(1);
  await expect(errorMessage).toBeHidden();

  // The history is now survey 7, the error page and survey 8. Closing survey 8 from its own button
  // must reveal the error page, and only the next step back shows survey 7.
  await phone.tapNotification('home/merchandise');
  await expect(errorMessage).toBeVisible();
  await phone.tapNotification('home/take-survey/8');
  await expectVisibleView().toBe(surveyPath);
  await phone.notifyListeners('CapgoInAppBrowser', 'closeEvent', webViews.closeFromView());
  await expectVisibleView().toBeUndefined();
  await phone.pressBack();
  await expectVisibleView().toBe(survey);
});

test('on iOS, web pages are hidden while native views are open, and close when the app reloads', async ({
  page,
  backendUrl,
  backend,
}) => {
  const phone = new SimulatedPhone(page, backendUrl, 'ios');
  const survey = '/chef/home/take-survey/7';
  const expectVisibleView = () => expect.poll(() => phone.webViews.visibleView);
  const { groupId, postId } = await backend.fetchExampleIds();
  // An empty list ends the picker at once, as if the user had chosen nothing.
  phone.pluginReplies['FilePicker.pickFiles'] = () => ({ files: [] });
  await phone.openApp();
  await signIn(page, maya);
  await expect(page.getByRole('article').first()).toBeVisible();
  await phone.tapNotification('home/take-survey/7');
  await expectVisibleView().toBe(survey);

  await phone.tapNotification(`home/${groupId}/post/${postId}`);
  await waitForPostPage(page);
  await expectVisibleView().toBeUndefined();
  await page.getByLabel('Add your comment').click();
  // iOS ignores the second call unless the first one has returned.
  for (const taps of [1, 2]) {
    await getButton(page, 'Browse File').click();
    // All calls are counted, so the second tap must raise the number from 1 to 2. It stays at 1 if
    // the app still waits for the first call.
    await expect.poll(() => phone.callsOf('FilePicker.pickFiles')).toHaveLength(taps);
  }
  await getButton(page, 'Go Back').click();
  await expectVisibleView().toBe(survey);

  // This link leads outside the app and opens in the system's browser view. The survey may return
  // only after the event that reports that this view was closed.
  await phone.tapNotification('https://lunch.example/today');
  await expectVisibleView().toBeUndefined();
  await phone.notifyListeners('Browser', 'browserFinished', {});
  await expectVisibleView().toBe(survey);

  // A reload discards the state of the app, but not the native views. A survey that stayed open
  // would cover an app that no longer knows about it.
  await page.reload();
  await expectVisibleView().toBeUndefined();
});

test('on iOS, a web page closes completely, and the one below it shows again', async ({
  page,
  backendUrl,
}) => {
  const phone = new SimulatedPhone(page, backendUrl, 'ios');
  const expectVisibleView = () => expect.poll(() => phone.webViews.visibleView);
  await phone.openApp();
  await signIn(page, maya);
  await expect(page.getByRole('article').first()).toBeVisible();
  await phone.tapNotification('home/take-survey/7');
  await expectVisibleView().toBe('/chef/home/take-survey/7');
  await phone.tapNotification('home/take-survey/8');
  await expectVisibleView().toBe('/chef/home/take-survey/8');
  await phone.notifyListeners('CapgoInAppBrowser', 'closeEvent', phone.webViews.closeFromView());
  await expectVisibleView().toBe('/chef/home/take-survey/7');

  // The address never loads, so the outcome depends only on the error event that is sent below.
  await page.route('**/take-survey/9*', (route) => route.abort());
  const originalReply = phone.pluginReplies['CapgoInAppBrowser.openWebView'];
  // Lets the simulated view open as usual, returns it to the app, and reports the failed load 10
  // ms later, so the app already knows the view when the error arrives.
  phone.pluginReplies['CapgoInAppBrowser.openWebView'] = (request) => {
    const view = originalReply?.(request) as object;
    // The new view is still fading in.
    setTimeout(() => phone.notifyListeners('CapgoInAppBrowser', 'pageLoadError', view), 10);
    return view;
  };
  await phone.tapNotification('home/take-survey/9');
  await expect(getButton(page, 'Try Again')).toBeVisible();
  // The failed view must be gone, and survey 7 must stay hidden, because either would cover the
  // retry button.
  await expectVisibleView().toBeUndefined();
});

test('on phones, the photo of a draft survives the session, but is deleted for other users', async ({
  page,
  backendUrl,
  backend,
}) => {
  const phone = new SimulatedPhone(page, backendUrl);
  const webPath = 'https://localhost/lake.png';
  const { buffer: body, mimeType: contentType } = photo('lake.png');
  // Writes a file as the camera does, in addition to returning the address of the photo. This lets
  // `storedPhotos` notice if the app leaves the original behind.
  phone.pluginReplies['Camera.getPhoto'] = () => {
    phone.files.replies['Filesystem.writeFile']({ path: 'Pictures/lake.png', data: '' });
    return { webPath };
  };
  const picture = page.getByRole('img', { name: /lake/ });
  // `naturalWidth` is 0 as long as a picture is missing or broken. The test photo is one pixel
  // wide.
  const expectPicture = () =>
    expect.poll(() => picture.evaluate((img: HTMLImageElement) => img.naturalWidth)).toBe(1);
  // Counts the camera's original and the copy for the draft together, so 1 after adding a photo
  // means that only one of them is left.
  const storedPhotos = () =>
    phone.files.names.filter((name) => /drafts|Pictures/.test(name)).length;
  const writePost = async () => {
    await openComposer(page);
    await postTextField(page).fill('The lake this morning');
    await getButton(page, 'Add Image').click();
    await expectPicture();
    expect(storedPhotos()).toBe(1);
  };
  const endSession = async () => {
    // Leaving the app first keeps it from noticing the end of the session while it runs. It finds
    // out at its next start, when the draft is already stored.
    await page.goto('about:blank');
    await backend.endSessions();
    await page.goto('https://localhost/');
  };
  await phone.openApp();
  await page.route(webPath, (route) => route.fulfill({ body, contentType }));
  await signIn(page, maya);
  await writePost();
  await endSession();
  await signIn(page, maya);
  await openComposer(page);
  await expect(postTextField(page)).toHaveValue('The lake this morning');
  await expectPicture();

  // Now another user signs in. The stored photo must disappear, although the session ended without
  // a sign-out.
  await endSession();
  await signIn(page, tomas);
  await expect.poll(storedPhotos).toBe(0);
  await writePost();
  // After the reload, the app can't rely on its memory of the photo, and sign-out must still find
  // and delete the file.
  await page.reload();
  await signOut(page);
  await expect.poll(storedPhotos).toBe(0);
});

test('on phones, a notification closes the photo cropper, which would hide its page', async ({
  page,
  backendUrl,
}) => {
  const phone = new SimulatedPhone(page, backendUrl);
  const webPath = 'https://localhost/me.png';
  const { buffer: body, mimeType: contentType } = photo('me.png');
  phone.pluginReplies['Camera.getPhoto'] = () => ({ webPath });
  const cropper = page.getByRole('dialog', { name: 'Edit Photo' });
  await phone.openApp();
  // Serves the photo under the address that the camera returned, because nothing else answers
  // there.
  await page.route(webPath, (route) => route.fulfill({ body, contentType }));
  await signIn(page, maya);
  await getButton(page, 'Profile').click();
  await page.getByRole('button', { name: maya.email }).click();
  await getButton(page, 'Edit Photo').click();
  await expect(cropper).toBeVisible();
  await phone.tapNotification('home/leaderboard');
  await expect(cropper).toBeHidden();
  await expect(page.getByRole('heading', { name: 'Leaderboard' })).toBeVisible();
});

test('on phones, files show their names instead of their internal ids', async ({
  page,
  backendUrl,
}) => {
  const phone = new SimulatedPhone(page, backendUrl);
  // The path ends with an id, not with a file name. Only the `name` that the picker returns can
  // give the button its label.
  const path = 'content://media/picker/0/com.android.providers.media.photopicker/media/1000000033';
  const video = { path, name: 'summer.mp4', mimeType: 'video/mp4', size: 3 };
  phone.pluginReplies['FilePicker.pickVideos'] = () => ({ files: [video] });
  await phone.openApp();
  await page.route('**/_capacitor_content_/**/1000000033', (route) => route.fulfill({ body: '…' }));
  await signIn(page, maya);
  await openComposer(page);
  await getButton(page, 'Attach video').click();
  await getButton(getOpenView(page, 'Attach video'), 'Browse File').click();
  await getButton(page, 'Continue').click();
  await expect(getButton(page, 'Delete summer.mp4')).toBeVisible();
});

test('on phones, the back button closes one view at a time, and asks before it closes a draft', async ({
  page,
  backendUrl,
}) => {
  const phone = new SimulatedPhone(page, backendUrl);
  await phone.openApp();
  await signIn(page, maya);
  await openComposer(page);
  await postTextField(page).fill('Half a thought');
  const dialog = page.getByRole('alertdialog');
  await phone.pressBack();
  await expect(dialog).toBeVisible();
  // This press closes only the dialog, which counts as a view of its own. The draft stays, and the
  // next press asks again.
  await phone.pressBack();
  await expect(dialog).toBeHidden();
  await expect(postTextField(page)).toHaveText('Half a thought');
  await phone.pressBack();
  // The button in the dialog confirms the closing, and only then does the composer disappear.
  await dialog.getByRole('button', { name: 'Go Back' }).click();
  await expect(postTextField(page)).toBeHidden();
});
