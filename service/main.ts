/*
 * Starts the local backend on Node's HTTP server. The settings come from the environment, and the
 * website's files are read into memory before the server listens, so both are ready for the first
 * request. An error of the server, such as a port in use, ends the process with exit code 1.
 */
import { createServer } from 'node:http';
import { fileURLToPath } from 'node:url';
import { pointsLedger } from './company/points';
import { createListener } from './http/listener';
import { serveWebsiteFiles } from './http/website-files';
import { LocalBackend } from './local-backend';
import { createRequestHandler } from './request-handler';
import { readSettings, startUpMessage } from './settings';

const settings = readSettings(process.env);
const website = serveWebsiteFiles(fileURLToPath(new URL('../web', import.meta.url)));
const backend = new LocalBackend({ ...settings, website });

const server = createServer(createListener(createRequestHandler(backend)));
server.on('error', (error: NodeJS.ErrnoException) => {
  const isTaken = error.code === 'EADDRINUSE';
  const hint = `Port ${settings.port} is in use. Choose another one: PORT=4300 npm start`;
  console.error(isTaken ? hint : error.message);
  process.exit(1);
});
server.listen(settings.port, settings.host, () => {
  const address = server.address();
  // With the port 0, the system picks a free one, so the message takes the port from the open
  // socket.
  const port = typeof address === 'object' && address ? address.port : settings.port;
  console.log(startUpMessage(port, backend));
  // Calculates all balances now, so that the first request isn't slow.
  pointsLedger(backend.company);
});
