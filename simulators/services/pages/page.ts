/** Creates the simulated websites of others. A feature that needs one adds a file, and a line in `routes.ts`. */
import { fileURLToPath } from 'node:url';
import { lazy } from '@/utils/singleton';
import { pageText } from '../../../tools/bundle/pageText.mjs';
import type { Route } from '../server';

interface Page {
  title: string;
  /** HTML. URLs in it must not start with "/", because each test has its own path prefix. */
  body: string;
  /** The page's own script, a TypeScript file: `new URL('./swap.page.ts', import.meta.url)`. */
  script?: URL;
}

const textOf = (script: URL) => pageText(fileURLToPath(script));
const getLoader = lazy(() => textOf(new URL('./loader.page.ts', import.meta.url)));

const STYLE = `
  :root { color-scheme: light dark; font: 16px/1.5 system-ui, sans-serif; }
  body { max-width: 40rem; margin: 0 auto; padding: 1.5rem; }
  h1 { font-size: 1.5rem; line-height: 1.25; }
  button { min-height: 2.75rem; padding: 0 1rem; font: inherit; }
  output { display: block; overflow-wrap: anywhere; white-space: pre-wrap; }`;

/** Inside of a script's text this would end the script. */
const inline = (script: string) => `<script>${script.replaceAll('</script', '<\\/script')}</script>`;

/** The route for a page of this site: `pageOf('dexter', '/swap', …)` is served at `pageAt('dexter', '/swap')`. */
export function pageOf(site: string, path: string, { title, body, script }: Page): Route {
  // Bundling a page's libraries takes a moment, so do it when the page is first opened.
  const getHtml = lazy(
    () => `<!doctype html>
<html lang="en">
<head>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<title>${title}</title>
${inline(getLoader())}
<style>${STYLE}</style>
</head>
<body>
${body}
${script ? inline(textOf(script)) : ''}
</body>
</html>`,
  );
  return {
    method: 'GET',
    path: `/pages/${site}${path}`,
    answer: () => ({ headers: { 'Content-Type': 'text/html; charset=utf-8' }, body: getHtml() }),
  };
}
