import type { RefreshButtonProps } from './refreshButtonProps';

/** On a phone the list is pulled. */
export const RefreshButton = (_: RefreshButtonProps) => null;
