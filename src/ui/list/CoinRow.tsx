import type { ReactNode } from 'react';
import { View } from 'react-native';
import type { CoinType } from '@/coins/coinType.table';
import { useChainLabel } from '@/services/wallets/walletListHooks';
import { WalletIcon } from '@/ui/coinIcon/WalletIcon';
import { NameWithChain } from '@/ui/names/NameWithChain';
import { removeParentheses } from '@/ui/names/parentheses';
import { space } from '@/ui/theme/scale';
import { Row, type RowProps } from './Row';

interface Props extends Omit<RowProps, 'icon' | 'title'> {
  coinType: CoinType;
  name: string;
  symbol?: string;
  /** The network's name, if it doesn't follow from the coin type. */
  chainName?: string | undefined;
  /** Stands for the coin on all of its networks. */
  isOnAnyChain?: boolean;
  iconUrl?: string | undefined;
  /** What a list says in place of the symbol and the network, which then is a chip beside the name. */
  detail?: ReactNode;
  /** Behind the name. */
  tag?: ReactNode;
}

/** A coin: its name, then its symbol and network. */
export function CoinRow(props: Props) {
  const { coinType, name, symbol, chainName, isOnAnyChain = false, iconUrl, detail, tag, ...row } = props;
  const ownLabel = useChainLabel(coinType, name);
  const chain = isOnAnyChain ? undefined : (ownLabel ?? chainName);
  const shownName = removeParentheses(name);
  const hasChip = detail !== undefined;
  return (
    <Row
      cutsTitle
      icon={
        <WalletIcon
          coinType={coinType}
          size={40}
          smallIconVisible={!isOnAnyChain}
          bigIconSource={iconUrl ? { uri: iconUrl } : undefined}
        />
      }
      title={
        hasChip || tag ? (
          <View style={{ flexDirection: 'row', alignItems: 'center', gap: space.xs }}>
            <NameWithChain name={shownName} chain={hasChip ? chain : undefined} />
            {tag}
          </View>
        ) : (
          shownName
        )
      }
      detail={hasChip ? detail : [symbol, chain].filter(Boolean).join(' · ')}
      {...row}
    />
  );
}
