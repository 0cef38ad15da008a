import { StartupScreen } from '#/features/start/StartupScreen';
import { appBloc } from '../appBloc';
import { ForceLogoutButtonPressed } from '../appState';

const openMainPage = () => appBloc().openMainPage();
const signOut = () => void appBloc().add(new ForceLogoutButtonPressed({ mustLeave: true }));

export const Branding = () => <StartupScreen openMainPage={openMainPage} signOut={signOut} />;
