/** A browser has everything that libraries look for. Only its page needs two rules. */
const style = document.createElement('style');
style.textContent = `
  /* Else the ring around what has the focus touches it. */
  :focus-visible { outline-offset: 3px; }
  /* Touch areas reach beyond the edge, and the page could be moved aside by as much. */
  #root { overflow: clip; }`;
document.head.append(style);

export {};
