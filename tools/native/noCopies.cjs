/**
 * Nothing of the application goes to another phone. The keys in Android's key store stay behind in any case, and files
 * without them look like a wallet that can't be opened. `allowBackup` alone doesn't stop copies from phone to phone.
 */
const { mkdirSync, writeFileSync } = require('node:fs');
const path = require('node:path');
const { withAndroidManifest, withDangerousMod } = require('expo/config-plugins');

const DOMAINS = ['root', 'file', 'database', 'sharedpref', 'external'].flatMap(name =>
  name === 'external' ? [name] : [name, `device_${name}`],
);
const excluded = DOMAINS.map(domain => `    <exclude domain="${domain}" path="."/>`).join('\n');
const RULES = `<?xml version="1.0" encoding="utf-8"?>
<data-extraction-rules>
  <cloud-backup>
${excluded}
  </cloud-backup>
  <device-transfer>
${excluded}
  </device-transfer>
</data-extraction-rules>
`;

const withRules = config =>
  withDangerousMod(config, [
    'android',
    async changed => {
      const folder = path.join(changed.modRequest.platformProjectRoot, 'app/src/main/res/xml');
      mkdirSync(folder, { recursive: true });
      writeFileSync(path.join(folder, 'data_extraction_rules.xml'), RULES);
      return changed;
    },
  ]);

module.exports = config =>
  withAndroidManifest(withRules(config), changed => {
    const [application] = changed.modResults.manifest.application;
    application.$['android:dataExtractionRules'] = '@xml/data_extraction_rules';
    return changed;
  });
