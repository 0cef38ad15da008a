// From here on the launch picture stays for its second.
import '#/features/start/launchScreenTime';
// Next of all: the device opens them while the browser reads the rest of the app.
import '#/app/start/openStores';
import '#/views/theme/theme.css';
import { start } from '#/app/start/start';

void start();
