/**
 * Scripts that run inside of web pages, not in the application. Each is a TypeScript file of its own, `<name>.page.ts`,
 * and may import others; `import text from './<name>.page?text'` gives it as one text that any page runs as it is.
 */
import { mkdirSync, readdirSync, readFileSync, renameSync, writeFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import path from 'node:path';

const ROOT = path.resolve(import.meta.dirname, '../..');
export const ASKED = '?text';

/** The oldest web views of the phones that the application runs on. */
const TARGET = ['chrome87', 'safari15'];

/** The builder comes with the first text: where tests draw screens, it refuses to be loaded at all. */
const load = createRequire(import.meta.url);

export function pageText(file) {
  const { buildSync } = load('esbuild');
  const { outputFiles } = buildSync({
    entryPoints: [file],
    bundle: true,
    format: 'iife',
    minify: true,
    target: TARGET,
    write: false,
    logLevel: 'silent',
  });
  return outputFiles[0].text;
}

const moduleOf = file => `export default ${JSON.stringify(pageText(file))};\n`;

/** Where the phones' bundler finds the text of a page's script. */
export const writtenTo = file =>
  path.join(ROOT, 'dist/pageTexts', `${path.relative(ROOT, file).replaceAll(path.sep, '.')}.js`);

/** Writes the texts before the bundler looks for files, so that it notices changes. */
export function writePageTexts() {
  for (const name of readdirSync(path.join(ROOT, 'src'), { recursive: true })) {
    if (!name.endsWith('.page.ts')) continue;
    const file = path.join(ROOT, 'src', name);
    const target = writtenTo(file);
    const text = moduleOf(file);
    if (readText(target) === text) continue;
    mkdirSync(path.dirname(target), { recursive: true });
    // Several builds may run side by side.
    const whole = `${target}.${process.pid}`;
    writeFileSync(whole, text);
    renameSync(whole, target);
  }
}

function readText(file) {
  try {
    return readFileSync(file, 'utf8');
  } catch {
    return undefined;
  }
}

/** The same for tests. A text holds what its file imports, so none is kept for the next run. */
export const pageTextPlugin = {
  name: 'page-texts',
  enforce: 'pre',
  configureVitest: ({ experimental_defineCacheKeyGenerator: define }) =>
    define(({ id }) => (id.endsWith(ASKED) ? false : undefined)),
  load: id => (id.endsWith(`.page.ts${ASKED}`) ? moduleOf(id.slice(0, -ASKED.length)) : undefined),
};
