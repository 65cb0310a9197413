/**
 * Applies `patches/` before each build of a native project, because packages may have been installed anew since the project
 * was made.
 */
const { withAppBuildGradle, withPodfile } = require('expo/config-plugins');

const UNFIT = "patches/ doesn't fit the installed packages: run npx patch-package";

const GRADLE = `
if (["node", "node_modules/patch-package/index.js", "--error-on-fail"].execute(null, rootDir.parentFile).waitFor() != 0) {
    throw new GradleException("${UNFIT}")
}
`;

const PODFILE = `
unless system('node', 'node_modules/patch-package/index.js', '--error-on-fail', chdir: File.expand_path('..', __dir__))
  raise "${UNFIT}"
end
`;

const withIosPatches = config =>
  withPodfile(config, changed => {
    changed.modResults.contents += PODFILE;
    return changed;
  });

module.exports = config =>
  withAppBuildGradle(withIosPatches(config), changed => {
    changed.modResults.contents += GRADLE;
    return changed;
  });
