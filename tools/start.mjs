/*
 * Prepares the service, then runs it in this process.
 */
import { buildIfChanged } from './lib/build.mjs';
import { installPackages } from './lib/install.mjs';

installPackages();
await buildIfChanged();
const built = '../dist/service/main.js';
// A static import would load before the build.
await import(built);
