import { TestEnvironment } from 'jest-environment-node';

/**
 * Lets a test travel: `setZone('Asia/Tokyo')` moves the machine's clock there. Tests have a copy of
 * the process's settings, in which a change of the zone does nothing.
 */
// biome-ignore lint/style/noDefaultExport: the test runner asks for it
export default class ZoneEnvironment extends TestEnvironment {
  private home = process.env.TZ;

  override async setup() {
    await super.setup();
    Object.assign(this.global, {
      setZone: (zone: string) => {
        process.env.TZ = zone;
      },
    });
  }

  override async teardown() {
    if (this.home === undefined) delete process.env.TZ;
    else process.env.TZ = this.home;
    await super.teardown();
  }
}
