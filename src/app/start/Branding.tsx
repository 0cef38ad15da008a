import { StartupScreen } from '#/features/start/StartupScreen';
import { appBloc } from '../appBloc';
import { ForceLogoutButtonPressed } from '../appState';

const enter = () => appBloc().enter();
const leave = () => void appBloc().add(new ForceLogoutButtonPressed({ mustLeave: true }));

export const Branding = () => <StartupScreen enter={enter} leave={leave} />;
