import { StartupScreen } from '#/features/start/StartupScreen';
import { appBloc } from '../appBloc';

export const Branding = () => <StartupScreen enter={() => appBloc().enter()} />;
