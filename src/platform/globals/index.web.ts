/** Browsers need no polyfills, only two CSS rules. */
const style = document.createElement('style');
style.textContent = `
  /** Keeps the focus ring off the element's edge. */
  :focus-visible { outline-offset: 3px; }
  /** Touch areas extend beyond the edge of the page: without this it could be scrolled sideways. */
  #root { overflow: clip; }`;
document.head.append(style);

export {};
