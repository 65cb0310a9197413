import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { UiAddCoinWalletItemStatus as Status } from '@/services/wallets/canHold';
import { CheckboxDrawing } from '@/ui/checkbox/CheckboxDrawing';
import { WalletIcon } from '@/ui/coinIcon/WalletIcon';
import type { TextKey } from '@/ui/i18n/translations';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { removeParentheses } from '@/ui/names/parentheses';
import { SetupInputTestIds } from '@/ui/testIds.table';
import { Text } from '@/ui/text/Text';
import { edge, height, space } from '@/ui/theme/scale';
import { useTheme } from '@/ui/theme/useTheme';
import { Touchable } from '@/ui/touchable/Touchable';
import type { UiAddCoinItem } from './useUiCoinItems';

/** Shown instead of a checkbox. */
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

export const AddCoinRow = memo(
  function AddCoinRow({ item, onSelected }: Props) {
    const { t } = useTranslation();
    const { colors } = useTheme();
    const { coinType, coinName, coinSymbol, chainLabel, itemStatus } = item;
    const note = NOTES[itemStatus];
    const isChosen = itemStatus === Status.CanSelect_Selected;
    const isInert = itemStatus === Status.HaveAddedInWallet || itemStatus === Status.CannotSelect_UvoOnly;
    return (
      <Touchable
        role={note ? 'button' : 'checkbox'}
        aria-checked={note ? undefined : isChosen}
        disabled={isInert}
        style={styles.row}
        testID={`${SetupInputTestIds.add_coin_checkbox_prefix}_${coinType}`}
        onPress={() => onSelected(item)}
      >
        <WalletIcon coinType={coinType} size={40} />
        <View style={styles.names}>
          <Text variant="bodyStrong" numberOfLines={1} color={note ? 'text3' : 'text1'}>
            {removeParentheses(coinName)}
          </Text>
          <Text variant="support" color="text3" numberOfLines={1}>
            {chainLabel && chainLabel !== coinName ? `${coinSymbol} · ${chainLabel}` : coinSymbol}
          </Text>
        </View>
        {note ? (
          <Text variant="support" color="text3" style={styles.note}>
            {t(note)}
          </Text>
        ) : (
          <CheckboxDrawing checked={isChosen} width={24} height={24} outline={colors.text4} />
        )}
      </Touchable>
    );
  },
  // The items are recreated with every change of the wallet.
  (a, b) =>
    a.onSelected === b.onSelected &&
    a.item.coinType === b.item.coinType &&
    a.item.itemStatus === b.item.itemStatus &&
    a.item.coinName === b.item.coinName,
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.xxs,
    minHeight: height.row,
    paddingHorizontal: edge.text,
  },
  names: { flex: 1 },
  note: { maxWidth: '40%', textAlign: 'right' },
});
