/**
 * Android builds the whole page anew when something of the phone changes that the application doesn't take upon itself.
 * Whoever enlarged the phone's letters in the middle of a form, or of writing down a new phrase, lost both.
 */
const { withAndroidManifest, AndroidConfig } = require('expo/config-plugins');

const TAKEN = ['fontScale', 'fontWeightAdjustment', 'navigation', 'density'];

module.exports = config =>
  withAndroidManifest(config, changed => {
    const { $ } = AndroidConfig.Manifest.getMainActivityOrThrow(changed.modResults);
    const known = $['android:configChanges']?.split('|') ?? [];
    $['android:configChanges'] = [...new Set([...known, ...TAKEN])].join('|');
    return changed;
  });
