/*
 * Installs the packages, then builds the app if something has changed.
 */
import { buildIfChanged } from './lib/build.mjs';
import { installPackages } from './lib/install.mjs';

installPackages();
await buildIfChanged();
