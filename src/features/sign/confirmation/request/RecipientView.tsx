import { View } from 'react-native';
import type { RawData } from '@/chains/wallet/rawData';
import type { Wallet } from '@/chains/wallet/wallet';
import { useAddressName } from '@/features/recipient/contactCoins';
import { CoinUtils } from '@/services/coins/coinUtils';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { WholeAddress } from '@/ui/names/WholeAddress';
import { Text } from '@/ui/text/Text';
import { space } from '@/ui/theme/scale';
import { findRecipient } from './findRecipient';

interface Recipient {
  address: string;
  /** The user's name for the address. */
  name?: string;
  /** Coins on several networks can have the same symbol. */
  network: string;
}

export function useRecipient(wallet: Wallet, rawData: RawData): Recipient | undefined {
  const address = findRecipient(wallet, rawData);
  const coinType = wallet.getMainCoinType();
  const name = useAddressName(coinType, address, rawData.memoOrTag);
  return address ? { address, name, network: CoinUtils.getNetworkName(coinType) } : undefined;
}

export function RecipientView({ address, name, network }: Recipient) {
  const { t } = useTranslation();
  return (
    <View style={{ alignItems: 'center', gap: space.xxs }}>
      <Text variant="heading" style={{ textAlign: 'center' }}>
        {name ? t('tx_con_to', { name, network }) : t('tx_con_toAddress', { network })}
      </Text>
      <WholeAddress text={address} variant="body" isCentred />
    </View>
  );
}

export function RecipientOf({ wallet, rawData }: { wallet: Wallet; rawData: RawData }) {
  const recipient = useRecipient(wallet, rawData);
  return recipient && <RecipientView {...recipient} />;
}
