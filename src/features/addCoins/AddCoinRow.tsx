/*
 * Draws one coin in the list for adding coins, with either a checkbox or a note that says why
 * there is none. The status of the item decides this, and also whether the row reacts to a press.
 * The row keeps no state and hands its item to the parent, which decides what a press means.
 */
import { memo } from 'react';
import { UiAddCoinWalletItemStatus as Status } from '@/services/wallets/canHold';
import type { TextKey } from '@/ui/i18n/translations';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { CoinRow } from '@/ui/list/CoinRow';
import { SetupInputTestIds } from '@/ui/testIds.table';
import type { UiAddCoinItem } from './useUiCoinItems';

/** Why there is no checkbox. */
const NOTES: Partial<Record<Status, TextKey>> = {
  [Status.HaveAddedInWallet]: 'addCoin_label_added',
  [Status.CannotSelect_UvoOnly]: 'addCoin_label_uvoOnly',
  [Status.CannotSelect_NeedFirmwareUpdate]: 'addCoin_label_needsUpdate',
  [Status.CannotSelect_NeedResetCard]: 'addCoin_label_needsReset',
};

interface Props {
  item: UiAddCoinItem;
  onSelected: (item: UiAddCoinItem) => void;
}

/**
 * Compares items by their contents, because equal items arrive as new objects. A press may
 * therefore send an older copy, whose coin type and status still match the current one. It also
 * needs a stable `onSelected`, or each row renders again.
 */
export const AddCoinRow = memo(
  function AddCoinRow({ item, onSelected }: Props) {
    const { t } = useTranslation();
    const { coinType, coinName, coinSymbol, itemStatus } = item;
    const note = NOTES[itemStatus];
    // Narrower than having a note: rows that need an update or a reset show a note too, but stay
    // pressable so that the parent can explain the obstacle.
    const isInert = itemStatus === Status.HaveAddedInWallet || itemStatus === Status.CannotSelect_UvoOnly;
    return (
      <CoinRow
        coinType={coinType}
        name={coinName}
        symbol={coinSymbol}
        note={note && t(note)}
        isTicked={note ? undefined : itemStatus === Status.CanSelect_Selected}
        disabled={isInert}
        testID={`${SetupInputTestIds.add_coin_checkbox_prefix}_${coinType}`}
        onPress={() => onSelected(item)}
      />
    );
  },
  // The items are recreated with every change of the wallet.
  (a, b) =>
    a.onSelected === b.onSelected &&
    a.item.coinType === b.item.coinType &&
    a.item.itemStatus === b.item.itemStatus &&
    a.item.coinName === b.item.coinName,
);
