import { createServer } from 'node:http';
import { fileURLToPath } from 'node:url';
import { answering } from './answering';
import { ledger } from './company/points';
import { listener } from './http/listener';
import { websiteFiles } from './http/website-files';
import { LocalCompany } from './local-company';
import { settingsFrom, welcome } from './settings';

const settings = settingsFrom(process.env);
const website = websiteFiles(fileURLToPath(new URL('../web', import.meta.url)));
const local = new LocalCompany({ ...settings, website });

const server = createServer(listener(answering(local)));
server.on('error', (error: NodeJS.ErrnoException) => {
  const isTaken = error.code === 'EADDRINUSE';
  const hint = `Port ${settings.port} is in use. Choose another one: PORT=4300 npm start`;
  console.error(isTaken ? hint : error.message);
  process.exit(1);
});
server.listen(settings.port, settings.host, () => {
  const address = server.address();
  const port = typeof address === 'object' && address ? address.port : settings.port;
  console.log(welcome(port, local));
  // Calculates all balances now, so that the first request isn't slow.
  ledger(local.company);
});
