/*
 * Asks for a language in a sheet, then sends the answer to the app's bloc as an event.
 */
import { text } from '#/messages/text';
import type { AppLanguage } from '#/models/language';
import { openSheet } from '#/navigation/openSheet';
import { appBloc } from '../appBloc';
import { AppLanguageChanged } from '../appState';
import { LanguageChooserView } from './LanguageChooserView';

/** Lets the user choose another language. `isOnlineChange` also applies it to their other devices. */
export async function chooseLanguage(isOnlineChange: boolean): Promise<void> {
  const { languageCode: current } = appBloc().state;
  const languageCode = await openSheet<AppLanguage>(
    (close) => <LanguageChooserView currentLanguage={current} onChosen={close} />,
    { title: text('change_language') },
  );
  // Nothing is sent if the sheet yields no language. Choosing the current one again still sends
  // the event.
  if (languageCode) await appBloc().add(new AppLanguageChanged({ languageCode, isOnlineChange }));
}
