/** Firmware versions of the secure element that introduced a feature, by card model. */

export enum UvoCard {
  SeVersion308 = 308,
  SeVersion310 = 310,
  /** User-added EVM networks. */
  SeVersion311 = 311,
  SeVersion312 = 312,
  SeVersion315 = 315,
  SeVersion321 = 321,
  /** Cards with older firmware and without a wallet must be updated first. */
  SeVersion323 = 323,
  SeVersion328 = 328,
  SeVersion329 = 329,
  /** Bitcoin replace-by-fee. */
  SeVersion330 = 330,
  SeVersion331 = 331,
  /** Replace-by-fee can be switched off. */
  SeVersion332 = 332,
  SeVersion333 = 333,
  SeVersion334 = 334,
  /** Solana smart contracts. */
  SeVersion336 = 336,
  SeVersion337 = 337,
  SeVersion340 = 340,
  SeVersion344 = 344,
  /** Memos and tokens of the XRP Ledger. */
  SeVersion345 = 345,
  /** Zcash transactions of version 5, the only ones that its network takes. */
  SeVersion348 = 348,
}

export enum MCard {
  SeVersion63 = 63,
  SeVersion64 = 64,
  SeVersion68 = 68,
  SeVersion74 = 74,
  SeVersion77 = 77,
  SeVersion78 = 78,
  SeVersion86 = 86,
  SeVersion90 = 90,
  SeVersion92 = 92,
  SeVersion97 = 97,
  SeVersion99 = 99,
  SeVersion100 = 100,
  SeVersion101 = 101,
  SeVersion104 = 104,
  SeVersion105 = 105,
  SeVersion106 = 106,
  SeVersion108 = 108,
  SeVersion109 = 109,
  SeVersion110 = 110,
  SeVersion111 = 111,
}

export enum RoCard {
  SeVersion6 = 6,
  SeVersion15 = 15,
  /** Memos and tokens of the XRP Ledger. */
  SeVersion16 = 16,
  SeVersion100 = 100,
  /** The pairing password can be changed. */
  SeVersion103 = 103,
}
