import { buildWhatChanged } from './lib/build.mjs';
import { installPackages } from './lib/install.mjs';

installPackages();
await buildWhatChanged();
const built = '../dist/service/main.js';
await import(built);
