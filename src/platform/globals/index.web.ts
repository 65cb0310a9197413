/** Browsers need no polyfills, only a few rules. */
const style = document.createElement('style');
style.textContent = `
  /** Keeps the focus ring away from the element's edge. */
  :focus-visible { outline-offset: 3px; }
  /** Touch areas extend beyond the edge of the page: without this it could be scrolled sideways. */
  #root { overflow: clip; }
  /** Covered pages keep their layout, as on phones. Otherwise their lists would take all rows for visible. */
  [aria-hidden='true'][style*='display: none'] {
    display: flex !important;
    visibility: hidden;
  }`;
document.head.append(style);

// The second half of a double press may fall on something else: on the page that the first has opened, whose texts it
// would all select, or on what lay below a closed sheet.
document.addEventListener('mousedown', event => {
  const field = event.target instanceof Element && event.target.closest('input, textarea');
  if (event.detail > 1 && !field) event.preventDefault();
});
let pressed: EventTarget | null;
document.addEventListener(
  'click',
  event => {
    if (event.detail > 1 && event.target !== pressed) {
      event.stopPropagation();
      // The tabs are links, which would load the whole application again.
      event.preventDefault();
    } else pressed = event.target;
  },
  true,
);

export {};
