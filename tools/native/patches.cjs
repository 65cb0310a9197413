/**
 * Applies `patches/` before each Android build, because packages may have been installed anew since the native project was
 * made.
 */
const { withAppBuildGradle } = require('expo/config-plugins');

const APPLY = `
if (["node", "node_modules/patch-package/index.js", "--error-on-fail"].execute(null, rootDir.parentFile).waitFor() != 0) {
    throw new GradleException("patches/ doesn't fit the installed packages: run npx patch-package")
}
`;

module.exports = config =>
  withAppBuildGradle(config, changed => {
    changed.modResults.contents += APPLY;
    return changed;
  });
