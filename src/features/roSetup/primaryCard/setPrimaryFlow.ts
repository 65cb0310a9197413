import { named } from '@/utils/names';

/** A new wallet with the card's own seed or that of a phrase, or the wallet that the card has. */
export const SetPrimaryFlow = named(['CardGenerateSeed', 'AppGenerateSeed', 'RecoverWithPassword']);
export type SetPrimaryFlow = keyof typeof SetPrimaryFlow;
