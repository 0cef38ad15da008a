/*
 * Starts Vite's development server and prints a greeting. Vite is imported only after the
 * installation.
 */
import { installPackages } from './lib/install.mjs';

installPackages();
const { createServer } = await import('vite');
const server = await createServer();
await server.listen();
const { getGreeting } = await server.ssrLoadModule('/service/development.ts');
console.log(getGreeting());
