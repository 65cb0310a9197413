/** Onramp: deposits become coins. Offramp: coins are paid out to a bank. */
export enum Tabs {
  Onramp = 'onramp',
  Offramp = 'offramp',
}
