/** Which cards already have the new password, and which were reset but have no new copy yet. */
import {
  type AcceptedCard,
  CHANGE_RO_PWD_CARD_ROWS,
  type ChangeRoPwdCardRow,
  type CheckedCards,
} from '../cardCheck';

export interface CheckedCardRow extends AcceptedCard {
  row: ChangeRoPwdCardRow;
}

export const listCheckedCardRows = (checkedCards: CheckedCards): CheckedCardRow[] =>
  CHANGE_RO_PWD_CARD_ROWS.flatMap(row => {
    const card = checkedCards[row];
    return card ? [{ row, ...card }] : [];
  });

export interface ResetState {
  /** Cards with the new password, in the order of the change. */
  resetRows: ChangeRoPwdCardRow[];
  /** Also true if the reply was lost and the primary card may have the new password. */
  isMainPasswordChanged: boolean;
  /** Cards that were reset and need a new copy. */
  wipedRows: ChangeRoPwdCardRow[];
}

export const initialResetState: ResetState = { resetRows: [], isMainPasswordChanged: false, wipedRows: [] };

const withRow = (rows: ChangeRoPwdCardRow[], row: ChangeRoPwdCardRow) =>
  rows.includes(row) ? rows : [...rows, row];

export type ResetEvent =
  { type: 'rowReset' | 'backupCardWiped'; row: ChangeRoPwdCardRow } | { type: 'mainPasswordChanged' };

export function reduceReset(state: ResetState, event: ResetEvent): ResetState {
  if (event.type === 'mainPasswordChanged') return { ...state, isMainPasswordChanged: true };
  if (event.type === 'rowReset') return { ...state, resetRows: withRow(state.resetRows, event.row) };
  return { ...state, wipedRows: withRow(state.wipedRows, event.row) };
}

export function summarise(
  { resetRows, isMainPasswordChanged, wipedRows }: ResetState,
  rows: CheckedCardRow[],
) {
  const isReset = ({ row }: CheckedCardRow) => resetRows.includes(row);
  return {
    isAllReset: rows.every(isReset),
    hasAnyReset: isMainPasswordChanged || resetRows.length > 0,
    wipedBackupCardIds: rows
      .filter(card => wipedRows.includes(card.row) && !isReset(card))
      .map(({ cardId }) => cardId),
  };
}
