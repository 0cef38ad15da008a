// Import this first, since it measures the time for which the launch screen is visible.
import '#/features/start/launchScreenTime';
// Import this second, so that the stored data is opened while the browser loads the rest of the app.
import '#/app/start/openStores';
import '#/views/theme/theme.css';
import { start } from '#/app/start/start';

void start();
