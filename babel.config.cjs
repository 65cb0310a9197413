/**
 * The React Compiler (`reactCompiler` in app.json) lets each component draw only what has changed. It takes objects for
 * unchanging, and leaves out what a `useCallback` depends on without reading it: functions that need either begin with
 * 'use no memo'.
 */
module.exports = api => {
  api.cache(true);
  return { presets: ['babel-preset-expo'] };
};
