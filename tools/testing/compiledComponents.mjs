/** Compiles components for tests as the application has them: `babel.config.cjs` says what the compiler takes for granted. */
import { transformAsync } from '@babel/core';

const OWN = /\/(src|card)\/(?!.*\.test\.)[^?]+\.tsx?$/;
/** Whatever else is in a file without any is no component and no hook. */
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
