/** Finds one site, whatever is looked for. */
const words = new URLSearchParams(location.search).get('q') ?? '';
const element = (id: string) => document.getElementById(id) as HTMLElement;
// Set as text, so markup in the query is shown, not run.
element('words').textContent = `Results for “${words}”`;

const link = document.createElement('a');
// Changing only the site's name keeps protocol and port.
link.href = location.origin.replace('search', 'dexter');
link.textContent = 'Dexter Swap';
element('results').append(link);

export {};
