/**
 * A release is signed with the key that the environment names. Without one it stays unsigned, and no phone installs it:
 * the template's own key is public, and anybody could sign an "update" with it.
 */
const { withAppBuildGradle } = require('expo/config-plugins');

const CONFIG = `    signingConfigs {
        release {
            if (System.getenv('ANDROID_KEYSTORE')) {
                storeFile file(System.getenv('ANDROID_KEYSTORE'))
                storePassword System.getenv('ANDROID_KEYSTORE_PASSWORD')
                keyAlias System.getenv('ANDROID_KEY_ALIAS')
                keyPassword System.getenv('ANDROID_KEY_PASSWORD')
            }
        }
`;
const SIGNING = /(\n {8}release \{[^}]*?signingConfig )signingConfigs\.debug/;

module.exports = config =>
  withAppBuildGradle(config, changed => {
    const { contents } = changed.modResults;
    if (!SIGNING.test(contents) || !contents.includes('    signingConfigs {\n')) {
      throw new Error('releaseSigning >>> the template signs releases in another way now');
    }
    changed.modResults.contents = contents
      .replace(SIGNING, "$1System.getenv('ANDROID_KEYSTORE') ? signingConfigs.release : null")
      .replace('    signingConfigs {\n', CONFIG);
    return changed;
  });
