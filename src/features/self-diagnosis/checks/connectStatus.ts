import { named } from '@/utils/names';

/** The state of one check. */
export const ConnectStatus = named(['ready', 'pending', 'connected', 'success', 'failed']);
export type ConnectStatus = keyof typeof ConnectStatus;
