import type { AppLanguage } from '#/models/language';
import { AppPopupInfo } from '#/models/navigation';
import { appNavigator } from '#/navigation/appNavigator';
import { appBloc } from '../appBloc';
import { AppLanguageChanged } from '../appState';
import { LanguageChooserView } from './LanguageChooserView';

/** Lets the user choose another language. An online change holds for all of their devices. */
export async function chooseLanguage(isOnlineChange: boolean): Promise<void> {
  const navigator = appNavigator();
  const { languageCode: current } = appBloc().state;
  const childWidget = (
    <LanguageChooserView current={current} onChosen={(language) => navigator.pop(language)} />
  );
  const sheet = AppPopupInfo.commonBottomDetailsSheet({ isTopBarShowing: true, childWidget });
  const languageCode = await navigator.showBottomSheet<AppLanguage>(sheet);
  if (languageCode) await appBloc().add(new AppLanguageChanged({ languageCode, isOnlineChange }));
}
