/** The applets of a secure element, by their identifiers (ISO 7816-4), and the firmware that this release installs. */

/** "QuendalionUVO" in ASCII. */
export const MAIN_AID_UVO = '5175656e64616c696f6e55564f';
/** "QuendalionNOLT" in ASCII. */
export const MAIN_AID_RO = '5175656e64616c696f6e4e4f4c54';
/** Keeps wallet and pairings while the main applet is replaced. */
export const BACKUP_AID = '8605497e20639302690f9046';
/** GlobalPlatform's card manager, and the security domain that lets the maker's service in. */
export const CARDMANAGER_AID = 'A000000151000000';
export const SSD_AID = 'A000000151535041';

export const SE_UPDATE_VER_UVO = 348;
export const SE_UPDATE_VER_RO = 103;
