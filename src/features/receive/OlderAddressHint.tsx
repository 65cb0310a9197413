import { CoinType } from '@/coins/coinType.table';
import { useRootNavigation } from '@/features/navigation/hooks';
import { useCanHold } from '@/services/wallets/canHold';
import { showAgain } from '@/services/wallets/showAgain';
import { useOneWalletByFilter } from '@/services/wallets/walletHooks';
import { saveChange } from '@/state/saveChange';
import { HintLink } from '@/ui/button/HintLink';
import { useTranslation } from '@/ui/i18n/useTranslation';

/** Addresses that begin with 3, which every exchange knows. */
const OLDER = CoinType.BTC49;

/** For Taproot's addresses, which some exchanges still refuse: leads to one that they take. */
export function OlderAddressHint() {
  const { t } = useTranslation();
  const navigation = useRootNavigation();
  const canHold = useCanHold();
  const wallet = useOneWalletByFilter({ coinType: OLDER });
  if (!canHold(OLDER)) return null;
  // Adding a coin that has lost its addresses brings them back.
  const added = wallet?.lacksAddresses ? undefined : wallet;
  const open = () => {
    if (!added) return navigation.navigate('ADD_COIN_TOKENS', { preselectedCoinTypes: [OLDER] });
    if (saveChange(() => showAgain(added.cardId, [OLDER]))) navigation.push('RECEIVE', { coinType: OLDER });
  };
  return (
    <HintLink
      text={t('receive_des_olderAddress')}
      linkText={t(added ? 'receive_btn_showHidden' : 'title_add_coin')}
      testID="older_address_hint"
      onPress={open}
    />
  );
}
