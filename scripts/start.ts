import { ACCOUNTS } from '../backend/demo/accounts.ts';
import { command, isTaken } from './machine/processes.ts';
import { makeApp } from './make/app.ts';
import { make } from './make.ts';

const { PORT = '4000' } = process.env;

await command(async () => {
  if (await isTaken(Number(PORT)))
    throw new Error(`Port ${PORT} is taken. Choose another one: PORT=4001 npm start`);
  console.log('Building what has changed (half a minute the first time) …');
  await make();
  await makeApp('web');
  await import('../backend/main.ts');

  const address = `http://localhost:${PORT}`;
  console.log(`
Vaylo is ready: ${address}

Sign in as${Object.values(ACCOUNTS)
    .map(({ email }) => ` ${email}`)
    .join(' or')}, password ${ACCOUNTS.lea.password}, PIN ${ACCOUNTS.lea.pin}.
E-mailed codes appear here and at ${address}/outbox.
Multi-Reals wait for your approval at ${address}/reviews.
Ctrl-C stops everything.
`);
});
