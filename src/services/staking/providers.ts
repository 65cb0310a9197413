/** The names of the partners that products are from, as sources write them. */
export enum ProviderName {
  Lombard = 'Lombard',
  Doppler = 'Doppler',
  Gauntlet = 'Gauntlet',
}
