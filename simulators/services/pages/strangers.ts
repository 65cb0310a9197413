/** Two unrelated sites, for testing what a page of one can do to the other. */
import { pageOf } from './page';

const script = new URL('./stranger.page.ts', import.meta.url);

export const strangerRoutes = ['first', 'second'].map(site =>
  pageOf(site, '/', {
    title: `The ${site} site`,
    body: `<h1>The ${site} site</h1>
<output></output>
<p><button id="tell">Tell the application</button></p>
<p><button id="step">Another address, same page</button></p>
<p><a id="other">To the other site</a></p>
<p><a href="https://example.com/">To a real site</a></p>
<p><a href="data:text/html,hidden">To a page that is its own address</a></p>`,
    script,
  }),
);
