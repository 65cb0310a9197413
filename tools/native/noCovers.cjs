/**
 * Another application could draw over this one: its own address over the recipient's, say, with the button left free.
 * Since Android 12, a window can have such covers hidden.
 */
const { AndroidConfig, withMainActivity } = require('expo/config-plugins');

const START = 'super.onCreate(null)\n';
// It throws without the permission, and the wallet must open there, too.
const HIDE = `    if (Build.VERSION.SDK_INT >= Build.VERSION_CODES.S) runCatching { window.setHideOverlayWindows(true) }
`;

module.exports = config =>
  withMainActivity(
    AndroidConfig.Permissions.withPermissions(config, ['android.permission.HIDE_OVERLAY_WINDOWS']),
    changed => {
      const { contents } = changed.modResults;
      if (!contents.includes(START)) throw new Error('noCovers >>> the template has another activity now');
      changed.modResults.contents = contents.replace(START, START + HIDE);
      return changed;
    },
  );
