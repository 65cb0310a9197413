/** Compiles components for tests in the same way as for the application, with the options of `babel.config.cjs`. */
import { transformAsync } from '@babel/core';

const OWN = /\/(src|card)\/(?!.*\.test\.)[^?]+\.tsx?$/;
/** Files without any of these contain no components or hooks. */
const HOOK_OR_ELEMENT = /\buse[A-Z]|<[A-Z]/;

export const compiledComponents = {
  name: 'compiled components',
  enforce: 'pre',
  async transform(code, file) {
    if (file.includes('/node_modules/') || !OWN.test(file) || !HOOK_OR_ELEMENT.test(code)) return;
    return transformAsync(code, {
      filename: file,
      babelrc: false,
      configFile: false,
      sourceMaps: true,
      parserOpts: { plugins: ['typescript', ...(file.endsWith('x') ? ['jsx'] : [])] },
      plugins: ['babel-plugin-react-compiler'],
    });
  },
};
