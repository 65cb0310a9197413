/** The two ways of the money: into coins, and back to a bank. */
export enum Tabs {
  Onramp = 'onramp',
  Offramp = 'offramp',
}
