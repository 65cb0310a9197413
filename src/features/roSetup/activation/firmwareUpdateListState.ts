/**
 * Tracks which cards of a fixed list have been updated, using pure functions that return a new
 * state instead of changing the old one.
 */
export type UpdateStatus = 'pending' | 'completed';

/** The cards that need a firmware update, and those that already have it. */
export interface FirmwareUpdateListState {
  cardIds: readonly string[];
  statusMap: Readonly<Record<string, UpdateStatus>>;
}

export const createFirmwareUpdateListState = (cardIds: readonly string[]): FirmwareUpdateListState => ({
  cardIds,
  statusMap: Object.fromEntries(cardIds.map(cardId => [cardId, 'pending'])),
});

/**
 * For an unknown or already completed ID, the same object is returned, so React has no change to
 * render.
 */
export const markFirmwareUpdateCompleted = (
  state: FirmwareUpdateListState,
  cardId: string,
): FirmwareUpdateListState =>
  state.statusMap[cardId] === 'pending'
    ? { ...state, statusMap: { ...state.statusMap, [cardId]: 'completed' } }
    : state;

export const selectFirmwareUpdateCards = ({ cardIds, statusMap }: FirmwareUpdateListState) =>
  cardIds.map(cardId => ({ cardId, status: statusMap[cardId] ?? 'pending' }));

/**
 * An empty list counts as completed.
 */
export const isAllFirmwareUpdateCompleted = (state: FirmwareUpdateListState): boolean =>
  selectFirmwareUpdateCards(state).every(({ status }) => status === 'completed');
