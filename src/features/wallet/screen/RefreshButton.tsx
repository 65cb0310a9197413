import type { RefreshButtonProps } from './refreshButtonProps';

/** Phones refresh by pulling the list. */
export const RefreshButton = (_: RefreshButtonProps) => null;
