import '#/views/theme/theme.css';
import { start } from '#/app/start/start';

void start();
