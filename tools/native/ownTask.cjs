/**
 * Android 7 to 10 let any application name another one's task as its own, and lay its page over it there, under the
 * other's icon. A task without a name can't be joined.
 */
const { withAndroidManifest } = require('expo/config-plugins');

module.exports = config =>
  withAndroidManifest(config, changed => {
    const [application] = changed.modResults.manifest.application;
    application.$['android:taskAffinity'] = '';
    return changed;
  });
