import { makeApp } from '../scripts/make/app.ts';
import { make } from '../scripts/make.ts';

/** The tests run on the built app. `APP_DIR` names another build than the one of this source. */
export default async function buildApp() {
  if (process.env.APP_DIR) return;
  await make();
  await makeApp('web');
}
