/*
 * Lets the user enter a receiving address for the coin they get in a swap. The modal supplies the
 * sheet, and the editor inside it keeps a draft that starts from the address entered before.
 * `useAddressInput` checks the draft and feeds changes back into it. The caller learns of the new
 * address only when the button is pressed, so closing the sheet in another way leaves the former
 * choice in place.
 */
import { useState } from 'react';
import { ScrollView, View } from 'react-native';
import type { CoinType } from '@/coins/coinType.table';
import { AddressInputView } from '@/features/recipient/address/AddressInputView';
import { useAddressInput } from '@/features/recipient/address/useAddressInput';
import type { ToAddressSource } from '@/features/recipient/toAddressSource';
import { CoinUtils } from '@/services/coins/coinUtils';
import { ContainedButton } from '@/ui/button/ContainedButton';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Sheet } from '@/ui/modal/Sheet';
import { WarningCard } from '@/ui/status/WarningCard';
import { Text } from '@/ui/text/Text';
import { edge, height, space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';
import { SwapCoinIcon } from './SwapPanel';
import type { SwapCoin } from './swapCoins';

export interface CustomAddress {
  address: string;
  source?: ToAddressSource;
  /** What its code asks for, if it isn't this coin. */
  otherCoin?: CoinType;
}

/**
 * All of it except `visible` is passed on to the editor.
 */
interface Props {
  visible: boolean;
  onClose: () => void;
  coin: SwapCoin;
  /** The one that was entered before. */
  last?: CustomAddress;
  /**
   * Called with a draft that passed the address check, right before `onClose`.
   */
  onApply: (custom: CustomAddress) => void;
}

/** Enters another receiving address, such as that of another person or wallet. */
export function EditCustomReceiveAddressModal({ visible, onClose, ...editor }: Props) {
  const { t } = useTranslation();
  const title = t('swap_address_title');
  return (
    <Sheet visible={visible} title={title} onClose={onClose}>
      <AddressEditor {...editor} onClose={onClose} />
    </Sheet>
  );
}

function AddressEditor({ coin, last = { address: '' }, onApply, onClose }: Omit<Props, 'visible'>) {
  const { t } = useTranslation();
  const styles = useStyles();
  // `last` is only the starting value: if it changes while the editor is mounted, the draft stays
  // as it is.
  const [custom, setCustom] = useState(last);
  const { isValid, props } = useAddressInput({
    coinType: coin.coinType,
    address: custom.address,
    otherCoin: custom.otherCoin,
    isWithoutMemo: true,
    // Replaces the whole draft, so that the source or the other coin of an earlier address can't
    // stick to a new one.
    setAddress: (address, source, otherCoin) => setCustom({ address, source, otherCoin }),
  });
  return (
    <ScrollView
      style={styles.scroll}
      contentContainerStyle={styles.content}
      keyboardShouldPersistTaps="handled"
    >
      <View style={styles.coin} testID="swap_address_coin">
        <SwapCoinIcon coin={coin} />
        <Text variant="bodyStrong">{coin.symbol}</Text>
        <Text variant="support" color="text2" numberOfLines={1} style={styles.network}>
          {CoinUtils.getNetworkName(coin.coinType)}
        </Text>
      </View>
      <AddressInputView {...props} uiBorderType="bordered" />
      <WarningCard text={t('swap_address_des')} />
      {/* At the end, so that nobody gets there without having passed the warnings. */}
      <ContainedButton
        textKey="swap_address_apply"
        testId="swap_address_apply"
        style={styles.button}
        disabled={!isValid}
        onClicked={() => {
          // Hands over the source and the other coin together with the address, since the three
          // belong to one entry. The button is disabled while the address isn't valid, so no check
          // is needed here.
          onApply(custom);
          onClose();
        }}
      />
    </ScrollView>
  );
}

/**
 * The scroll view is as high as its content, but may shrink and scroll when the sheet has less
 * room. Without `flexShrink` the button at the end could be pushed out of reach.
 */
const useStyles = makeStyles(() => ({
  scroll: { flexGrow: 0, flexShrink: 1 },
  content: { gap: space.xs, paddingHorizontal: edge.card, paddingTop: space.xs },
  // The network must match the address: tokens sent to an address on another network are lost.
  coin: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.xs,
    minHeight: height.touch,
    paddingHorizontal: space.xs,
  },
  network: { flex: 1 },
  button: { marginVertical: space.m },
}));
