/**
 * How `import()` runs in a bundle. In a browser it first lets all scripts of the page run: what the home shares with other
 * screens is in the last of them, behind the code of the first screen. What only other screens share comes before the
 * first of these (partLater.cjs).
 */
const load = require('expo/internal/async-require-module');

function havePageScriptsRun() {
  const [navigation] = performance.getEntriesByType('navigation');
  return document.readyState === 'complete' || !!navigation?.domContentLoadedEventStart;
}

let laterScript;

async function bringWhatIsShared(moduleId) {
  if (!havePageScriptsRun()) {
    await new Promise(resolve => {
      document.addEventListener('DOMContentLoaded', resolve, { once: true });
    });
  }
  const later = globalThis.__later;
  if (!later?.needing.includes(moduleId)) return;
  laterScript ??= globalThis.__loadBundleAsync(later.script);
  try {
    await laterScript;
  } catch (error) {
    // The next one tries again.
    laterScript = undefined;
    throw error;
  }
}

const importLater = (moduleId, ...rest) =>
  process.env.EXPO_OS === 'web'
    ? bringWhatIsShared(moduleId).then(() => load(moduleId, ...rest))
    : load(moduleId, ...rest);

module.exports = Object.assign(importLater, load);
