/**
 * Android gives its camera to every page in a web view as soon as the application may use it. `patches/` has the web view
 * ask the person for each site, as iOS does. It is applied before each build: packages may have been installed anew since
 * the native project was made.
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
