import { resolve } from 'node:path';
import { createServer } from './server.ts';

const { PORT = '4000', HOST = '127.0.0.1', DATA_DIR = '.data', APP_DIR = 'dist/web' } = process.env;

const { server, services } = await createServer({
  dataDir: resolve(DATA_DIR),
  appDir: resolve(APP_DIR),
});
services.outbox.onSent = ({ to, subject, text }) =>
  console.log(`\nE-mail to ${to}: ${subject}\n${text}\n`);

const stop = () => server.close().then(() => process.exit(0));
process.once('SIGINT', stop).once('SIGTERM', stop);

// Tells where, when the port was left to the system.
console.log(`listening on ${await server.listen({ port: Number(PORT), host: HOST })}`);
