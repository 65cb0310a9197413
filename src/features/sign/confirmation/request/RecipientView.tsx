import { View } from 'react-native';
import { CardDisplayType, UiDisplayType } from '@/chains/wallet/kinds';
import type { RawData } from '@/chains/wallet/rawData';
import type { Wallet } from '@/chains/wallet/wallet';
import { useFindContactAddress } from '@/features/recipient/contactCoins';
import { CoinUtils } from '@/services/coins/coinUtils';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { WholeAddress } from '@/ui/names/WholeAddress';
import { Text } from '@/ui/text/Text';
import { space } from '@/ui/theme/scale';

interface Recipient {
  address: string;
  /** The user's name for the address. */
  name?: string;
  /** Coins on several networks can have the same symbol. */
  network: string;
}

/** These requests contain an address, but send nothing to it. */
const WITHOUT_RECIPIENT: readonly CardDisplayType[] = [CardDisplayType.Reveal, CardDisplayType.TrustSet];

/** The recipient of a transfer. Empty for contract calls, where the address is the contract's. */
function findRecipient(wallet: Wallet, rawData: RawData): string {
  const isTransfer = wallet.getUiDisplayType(rawData) === UiDisplayType.Transfer;
  if (!isTransfer || WITHOUT_RECIPIENT.includes(wallet.getCardDisplayType(rawData))) return '';
  const isPlain = !rawData.data || rawData.data === '0x';
  return wallet.toCopied(wallet.getTokenTransferToAddress(rawData) || (isPlain ? rawData.toAddress : ''));
}

export function useRecipient(wallet: Wallet, rawData: RawData): Recipient | undefined {
  const address = findRecipient(wallet, rawData);
  const coinType = wallet.getMainCoinType();
  const name = useFindContactAddress(coinType, address, rawData.memoOrTag ?? '')?.label;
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
