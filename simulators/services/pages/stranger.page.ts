/** Shows what existed in the page before this script ran. Pressing it sends a message to the application. */
const element = <E extends HTMLElement>(selector: string) => document.querySelector<E>(selector) as E;

const { marks = 'nothing' } = window as { marks?: string };
element('output').textContent = `Ran before this page: ${marks}`;

element('#tell').onclick = () => window.ReactNativeWebView?.postMessage(`from ${document.title}`);
element('#step').onclick = () => history.pushState(null, '', '?step=2');

const other = location.hostname.startsWith('first') ? 'second' : 'first';
element<HTMLAnchorElement>('#other').href = location.href.replace(/\/\/\w+/, `//${other}`);

export {};
