import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { AmountPanel, CoinButton } from '@/ui/amount/AmountPanel';
import { WalletIcon } from '@/ui/coinIcon/WalletIcon';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Icon } from '@/ui/icon/Icon';
import { CachedImage } from '@/ui/image/CachedImage';
import { toRowAmount } from '@/ui/numbers/shownAmount';
import { Text } from '@/ui/text/Text';
import { height, space } from '@/ui/theme/scale';
import { Touchable } from '@/ui/touchable/Touchable';
import { CoinSelectorType, type SwapCoin } from './swapCoins';

interface Props {
  side: CoinSelectorType;
  coin: SwapCoin;
  onPressCoin: () => void;
  /** Shown at the other end of the title's line. */
  titleEnd?: ReactNode;
  amount: ReactNode;
  amountText: string;
  worthText?: string;
  /** The paying or receiving address. */
  address?: ReactNode;
  /** An error. Its line is reserved, so that nothing moves. */
  error?: string;
  /** Stands there while there is no error. */
  hint?: string;
  isFocused?: boolean;
}

/** One side of a swap: coin, amount and address. */
export function SwapPanel({ side, coin, onPressCoin, address, amountText, ...panel }: Props) {
  const { t } = useTranslation();
  const { coinType, symbol } = coin;
  return (
    <AmountPanel
      {...panel}
      title={t(side === CoinSelectorType.Pay ? 'you_pay' : 'you_get')}
      currency={
        <CoinButton
          icon={<SwapCoinIcon coin={coin} />}
          symbol={symbol}
          coinType={coinType}
          label={t('swap_btn_chooseCoin')}
          amountText={amountText}
          testID={`swap_coin_${side}`}
          onPress={onPressCoin}
        />
      }
      foot={address ?? <View />}
    />
  );
}

/** The swap service's own icon, if there is one. */
export function SwapCoinIcon({ coin: { coinType, iconUrl } }: { coin: SwapCoin }) {
  const icon = <WalletIcon coinType={coinType} size={28} />;
  if (!iconUrl?.startsWith('https://')) return icon;
  return <CachedImage source={{ uri: iconUrl }} style={styles.icon} defaultImageComponent={icon} />;
}

interface AddressProps {
  /** The user's name for it, or the shortened address. */
  name: string;
  balance?: string;
  symbol: string;
  testID: string;
  onPress: () => void;
}

/** The address of one side, with its balance. */
export function SwapAddress({ name, balance, symbol, testID, onPress }: AddressProps) {
  return (
    <Touchable style={styles.address} testID={testID} onPress={onPress}>
      <Text variant="support" color="text2" numberOfLines={1} style={styles.name}>
        {name}
      </Text>
      {balance !== undefined && (
        <>
          <Text variant="support" color="text3">
            ·
          </Text>
          <Text variant="support" color="text3" numeric numberOfLines={1} style={styles.whole}>
            {`${toRowAmount(balance)} ${symbol}`}
          </Text>
        </>
      )}
      <Icon name="chevron-down" size={16} color="text3" />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  icon: { width: 28, height: 28, borderRadius: 14 },
  address: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.xxs,
    flexShrink: 1,
    minWidth: 0,
    height: height.touch,
  },
  name: { flexShrink: 1 },
  whole: { flexShrink: 0 },
});
