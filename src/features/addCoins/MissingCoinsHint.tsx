import { isTestnet } from '@/coins/coinConfig';
import { getMainCoin, isBtcCoin, isToken } from '@/coins/coinType';
import { includes } from '@/coins/lists';
import { useRootNavigation } from '@/features/navigation/hooks';
import { useCoinsAndTokens } from '@/services/wallets/supportedCoins';
import type { WalletEntity } from '@/services/wallets/walletEntity';
import { useCurrentWalletsByFilter } from '@/services/wallets/walletHooks';
import { HintLink } from '@/ui/button/HintLink';
import type { TextKey } from '@/ui/i18n/translations';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { useShowsOnlyAddedTokens } from './TokenHint';

interface Props {
  wallet: Pick<WalletEntity, 'coinType' | 'symbol'>;
  /** The coin has no payments. */
  isEmpty: boolean;
  /** Nobody has used the wallet’s phrase before. */
  isNewSeed: boolean;
}

/** For a coin’s page, where people look for money that is in other coins: these only show once they are added. */
export function MissingCoinsHint({ wallet: { coinType, symbol }, isEmpty, isNewSeed }: Props) {
  const { t } = useTranslation();
  const navigation = useRootNavigation();
  const showsOnlyAddedTokens = useShowsOnlyAddedTokens();
  const possible = useCoinsAndTokens();
  // Hidden ones, too: nobody misses the tokens that he has put away. A coin that has lost its addresses gets them back that way.
  const added = useCurrentWalletsByFilter({}).flatMap(own => (own.lacksAddresses ? [] : own.coinType));

  const network = getMainCoin(coinType);
  const isElsewhere = possible.some(
    other =>
      other.symbol === symbol &&
      getMainCoin(other.coinType) !== network &&
      !isTestnet(other.coinType) &&
      !includes(added, other.coinType),
  );
  const hasTokens = added.some(own => isToken(own) && getMainCoin(own) === network);
  const texts: TextKey[] = [];
  if (isEmpty && isElsewhere && !isTestnet(coinType))
    texts.push(isBtcCoin(coinType) ? 'addTokenBitcoin_con_tips' : 'tokenPage_des_otherNetworks');
  if (showsOnlyAddedTokens(coinType) && !hasTokens && (isEmpty || !isNewSeed))
    texts.push('addCoin_des_tokensShow');
  if (!texts.length) return null;
  return (
    <HintLink
      text={texts.map(key => t(key, { symbol })).join(' ')}
      linkText={t('title_add_coin')}
      isInline
      testID="missing_coins_hint"
      onPress={() => navigation.navigate('ADD_COIN_TOKENS')}
    />
  );
}
