import { named } from '@/utils/names';

/** How a check of the self-diagnosis stands. */
export const ConnectStatus = named(['ready', 'pending', 'connected', 'success', 'failed']);
export type ConnectStatus = keyof typeof ConnectStatus;
