import { createHash } from 'node:crypto';
import {
  cpSync,
  existsSync,
  globSync,
  mkdirSync,
  mkdtempSync,
  readdirSync,
  readFileSync,
  renameSync,
  rmSync,
  statSync,
  writeFileSync,
} from 'node:fs';
import { join } from 'node:path';
import { DatabaseSync } from 'node:sqlite';
import { DAY, HOUR } from '../core/time.ts';
import { createServer } from '../server.ts';

const ROOT = join(import.meta.dirname, '..', '..');
const KEPT = join(ROOT, 'dist', 'demo-data');
const MADE_AT = 'made-at';

let demoData: Promise<string> | undefined;

/** Fills an empty folder with demo data as if it were made now. */
export async function copyDemoData(folder: string) {
  demoData ??= findDemoData();
  cpSync(await demoData, folder, { recursive: true });
  const madeAt = Number(readFileSync(join(folder, MADE_AT), 'utf8'));
  moveTimes(join(folder, 'vaylo.sqlite'), Date.now() - madeAt);
}

/** Made once for all test processes, and anew when the sources change or after some hours. */
async function findDemoData(): Promise<string> {
  const hash = createHash('sha256').update(String(Math.floor(Date.now() / (6 * HOUR))));
  for (const file of globSync(['backend/**/*.*', 'src/**/*.ts'], { cwd: ROOT }).sort()) {
    const { size, mtimeMs } = statSync(join(ROOT, file));
    hash.update(`${file} ${size} ${mtimeMs}\n`);
  }
  const folder = join(KEPT, hash.digest('hex').slice(0, 16));
  if (existsSync(folder)) return folder;

  mkdirSync(KEPT, { recursive: true });
  // A process that has just found an older one may still be copying it.
  // Another process may be clearing up as well.
  for (const name of readdirSync(KEPT))
    if (Date.now() - (statSync(join(KEPT, name), { throwIfNoEntry: false })?.ctimeMs ?? 0) > HOUR)
      rmSync(join(KEPT, name), { recursive: true, force: true });
  const fresh = mkdtempSync(join(KEPT, 'new-'));
  await (await createServer({ dataDir: fresh })).server.close();
  // Noted last: what is due "now" must not lie ahead in a copy.
  writeFileSync(join(fresh, MADE_AT), String(Date.now()));
  try {
    renameSync(fresh, folder);
  } catch {
    // Another process has made it meanwhile.
    rmSync(fresh, { recursive: true });
  }
  return folder;
}

/**
 * Every time that the back end keeps counts milliseconds, and no other number is anywhere near:
 * "locked for three days" still has three days to go in a copy made hours later.
 */
function moveTimes(file: string, milliseconds: number) {
  const db = new DatabaseSync(file);
  const all = <Row>(sql: string) => db.prepare(sql).all() as Row[];
  // Some tables refuse changes by a trigger.
  const triggers = all<{ name: string; sql: string }>(
    "SELECT name, sql FROM sqlite_schema WHERE type = 'trigger'",
  );
  const columns = all<{ table: string; column: string }>(
    `SELECT list.name AS "table", info.name AS "column"
     FROM pragma_table_list AS list, pragma_table_info(list.name) AS info
     WHERE list.schema = 'main' AND list.type = 'table' AND info.type = 'INTEGER'`,
  );
  const [from, to] = [Date.now() - 1000 * DAY, Date.now() + 1000 * DAY];
  db.exec('PRAGMA foreign_keys = OFF; PRAGMA synchronous = OFF; BEGIN');
  for (const { name } of triggers) db.exec(`DROP TRIGGER "${name}"`);
  for (const [table, those] of Map.groupBy(columns, (column) => column.table)) {
    const isTime = (column: string) => `"${column}" BETWEEN ${from} AND ${to}`;
    const moved = those.map(
      ({ column }) => `"${column}" = "${column}" + iif(${isTime(column)}, ${milliseconds}, 0)`,
    );
    const where = those.map(({ column }) => isTime(column));
    db.exec(`UPDATE "${table}" SET ${moved.join()} WHERE ${where.join(' OR ')}`);
  }
  for (const { sql } of triggers) db.exec(sql);
  db.exec('COMMIT');
  db.close();
}
