/** A picture that needs no host. */
export const picture = (text: string, colour: string) =>
  `data:image/svg+xml,${encodeURIComponent(
    `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 382 152"><rect width="382" height="152" fill="${colour}"/><text x="24" y="86" font-family="sans-serif" font-size="24" font-weight="600" fill="#fff">${text}</text></svg>`,
  )}`;
