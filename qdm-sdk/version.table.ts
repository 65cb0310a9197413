/** Firmware of the M card: what this build installs, and from which version on a card can do something. */

export const MAIN_AID = 'C1C2C3C4C5';

export const VERSION = {
  SE_UPDATE: 111,
  MCU_UPDATE: '130A0909',
  /** A microcontroller under which the secure element must keep its firmware. */
  MCU_THAT_FORBIDS_SE_UPDATE: '12031C08',
  /** The version of the secure element is a decimal number, that of the microcontroller a hexadecimal one. */
  RULES: {
    /** Shows that it is being updated. */
    A2: { MCU: '12061610' },
    /** Writes addresses of Litecoin in another form. */
    A3: { SE: 68, MCU: '12061610' },
    /** Checks where change comes back to. */
    A4: { SE: 72 },
    /** Takes the pairing password encrypted. */
    A5: { SE: 74, MCU: '120A0F0B' },
  },
} as const;

/** From this version on, a nonce stands in front of the seed that a card is given. */
export const SEED_WITH_NONCE_VERSION = 106;

/** The first firmware that can save wallet and pairings. */
export const BACKUP_VERSION = 76;
