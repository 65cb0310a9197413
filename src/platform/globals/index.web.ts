/** A browser has everything that libraries look for. Only its ring around what has the focus stands too close. */
const style = document.createElement('style');
style.textContent = ':focus-visible { outline-offset: 3px; }';
document.head.append(style);

export {};
