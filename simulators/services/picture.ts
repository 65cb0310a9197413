/** A picture that needs no host. */
export const picture = (text: string, colour: string) =>
  `data:image/svg+xml,${encodeURIComponent(
    `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 382 152"><rect width="382" height="152" fill="${colour}"/><text x="24" y="86" font-family="sans-serif" font-size="24" font-weight="600" fill="#fff">${text}</text></svg>`,
  )}`;

/** The first letter of a name on its colour. */
export const logo = (name: string, colour: string): string => {
  // Takes one UTF-16 unit of the name, which is enough where it begins with a plain letter.
  const drawing = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 32 32"><rect width="32" height="32" fill="${colour}"/><text x="16" y="22" font-family="sans-serif" font-size="17" font-weight="700" fill="#fff" text-anchor="middle">${name[0]}</text></svg>`;
  // Base64 keeps the "#" of the colours out of the address, where a bare one would begin the
  // fragment and cut off the drawing.
  return `data:image/svg+xml;base64,${Buffer.from(drawing).toString('base64')}`;
};
