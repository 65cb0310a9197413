/** The name and icon that pages show in their list of wallets. */
const ICON = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 96 96"><rect width="96" height="96" rx="22" fill="#15171c"/><circle cx="46" cy="46" r="22" fill="none" stroke="#f5b13d" stroke-width="9"/><path d="m55 55 17 17" stroke="#f5b13d" stroke-width="9" stroke-linecap="round"/></svg>`;

export const identity = {
  name: 'Quendalion',
  icon: `data:image/svg+xml;base64,${btoa(ICON)}`,
  rdns: 'com.quendalion.wallet',
} as const;
