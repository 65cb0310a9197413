/**
 * How `import()` runs in a bundle. In a browser it first lets all scripts of the page run: what several screens share is
 * in the last of them, behind the code of the first screen.
 */
const load = require('expo/internal/async-require-module');

function havePageScriptsRun() {
  const [navigation] = performance.getEntriesByType('navigation');
  return document.readyState === 'complete' || !!navigation?.domContentLoadedEventStart;
}

function importLater(...module) {
  if (process.env.EXPO_OS !== 'web' || havePageScriptsRun()) return load(...module);
  const scripts = new Promise(resolve => {
    document.addEventListener('DOMContentLoaded', resolve, { once: true });
  });
  return scripts.then(() => load(...module));
}

module.exports = Object.assign(importLater, load);
