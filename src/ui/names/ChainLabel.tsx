import type { CoinType } from '@/coins/coinType.table';
import { useChainLabel } from '@/services/wallets/walletListHooks';
import { Text } from '@/ui/text/Text';

interface Props {
  coinType: CoinType;
  /** The name beside it, which may already say the network. */
  shownName?: string;
}

/** The network of a coin that stands on several, below the coin's name or symbol. */
export function ChainLabel({ coinType, shownName }: Props) {
  const chain = useChainLabel(coinType, shownName);
  if (!chain) return null;
  return (
    <Text variant="label" color="text3" numberOfLines={1}>
      {chain}
    </Text>
  );
}
