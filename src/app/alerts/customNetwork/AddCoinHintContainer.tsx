import { type RefObject, useLayoutEffect, useState } from 'react';
import type { CoinType } from '@/coins/coinType.table';
import { isCoinOffered } from '@/features/coinRecovery/coinOffers';
import { RootNavigation } from '@/features/navigation/rootNavigation';
import { getMmkv } from '@/platform/keyValueStore';
import { useCustomEvm } from '@/services/coins/customEvmService';
import { getWalletService } from '@/services/wallets/walletService';
import { useCardIdV2 } from '@/state/currentCard';
import { Alert } from '@/ui/alert/Alert';
import { CheckboxWithText } from '@/ui/alert/CheckboxWithText';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { RouteName } from '@/utils/routeName.table';

const DO_NOT_SHOW_AGAIN_KEY = 'customEvm.addCoinHint.doNotShowAgain';

export type ShowAddCoinHint = (coinType: CoinType) => void;

/** A new network is invisible until its coin is in the list, so this offers to add the coin. */
export function AddCoinHintContainer({ showRef }: { showRef: RefObject<ShowAddCoinHint | undefined> }) {
  const { t } = useTranslation();
  const [coinType, setCoinType] = useState<CoinType>('');
  const [isVisible, setIsVisible] = useState(false);
  const [isChecked, setIsChecked] = useState(false);
  const cardId = useCardIdV2() ?? '';
  const networkName = useCustomEvm(coinType)?.name ?? '';
  useLayoutEffect(() => {
    showRef.current = next => {
      // Read now: the coin of a network that was removed once is there again with it.
      const hasWallet = !!cardId && !!getWalletService().findOneByFilter({ cardId, coinType: next });
      // The web page that requested the network switches to it at once, and needs its coin.
      if (isCoinOffered(next) || hasWallet || getMmkv().getBoolean(DO_NOT_SHOW_AGAIN_KEY)) return;
      setCoinType(next);
      setIsChecked(false);
      setIsVisible(true);
    };
  });
  return (
    <Alert
      isVisible={isVisible}
      title={t('notice')}
      message={t('addNetworkNotice_coinNeedAdd', { networkName })}
      centerComponent={<CheckboxWithText isChecked={isChecked} onPress={setIsChecked} />}
      leftButtonText={t('btn_cancel')}
      onLeftButtonClicked={() => setIsVisible(false)}
      rightButtonText={t('btn_add')}
      onRightButtonClicked={() => {
        setIsVisible(false);
        if (isChecked) getMmkv().set(DO_NOT_SHOW_AGAIN_KEY, true);
        RootNavigation.navigate(RouteName.ADD_COIN_TOKENS, { preselectedCoinTypes: [coinType] });
      }}
    />
  );
}
