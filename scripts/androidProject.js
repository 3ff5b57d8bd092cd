import { mkdirSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { AndroidConfig, withAndroidManifest, withDangerousMod } from 'expo/config-plugins';

const EVERYTHING = ['root', 'file', 'database', 'sharedpref', 'external']
  .map((domain) => `    <exclude domain="${domain}" path="."/>`)
  .join('\n');

/** Whoever sets up a new phone from the old one signs in there: the session's token stays put. */
const TRANSFER_RULES = `<?xml version="1.0" encoding="utf-8"?>
<data-extraction-rules>
  <cloud-backup>
${EVERYTHING}
  </cloud-backup>
  <device-transfer>
${EVERYTHING}
  </device-transfer>
</data-extraction-rules>
`;

const withTransferRules = (config) =>
  withDangerousMod(config, [
    'android',
    (project) => {
      const folder = join(project.modRequest.platformProjectRoot, 'app/src/main/res/xml');
      mkdirSync(folder, { recursive: true });
      writeFileSync(join(folder, 'data_extraction_rules.xml'), TRANSFER_RULES);
      return project;
    },
  ]);

/** What app.json has no words for in the Android project. `servers` are the build's addresses. */
export const withAndroidProject = (config, { servers }) =>
  withAndroidManifest(withTransferRules(config), (project) => {
    const { $: app } = AndroidConfig.Manifest.getMainApplicationOrThrow(project.modResults);
    app['android:dataExtractionRules'] = '@xml/data_extraction_rules';
    // Android 10 keeps apps out of the Download folder otherwise; later ones ignore this.
    app['android:requestLegacyExternalStorage'] = 'true';
    // A development back end on the same network has no certificate.
    if (servers.some((server) => server.startsWith('http:')))
      app['android:usesCleartextTraffic'] = 'true';
    return project;
  });
