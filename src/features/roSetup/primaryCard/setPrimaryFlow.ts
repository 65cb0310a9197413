import { named } from '@/utils/names';

/** What becomes of the card that is held first: a new wallet, by its own seed or by that of a phrase, or the one it has. */
export const SetPrimaryFlow = named(['CardGenerateSeed', 'AppGenerateSeed', 'RecoverWithPassword']);
export type SetPrimaryFlow = keyof typeof SetPrimaryFlow;
