/*
 * Chooses between sending coins to an address and withdrawing to a bank. One hook gives the send
 * button its handler, which either opens the action sheet or goes straight to the send page; the
 * container renders that sheet and carries out the choice. Both reach the sheet through a ref in
 * the wallet screen context, so they must be used under the same provider.
 */
import { useCallback } from 'react';
import { useRootNavigation } from '@/features/navigation/hooks';
import { useExplainBankRamp } from '@/features/pageActions/bankRampIntro';
import { openBankRamp } from '@/features/pageActions/openBankRamp';
import { useCheckWallet } from '@/features/pageActions/useCheckWallet';
import { useHasPage, useWalletPageActions } from '@/features/pageActions/useWalletPageActions';
import { isBankRampOpen } from '@/services/bankRamp/serviceWindow';
import { useCurrentWalletMode } from '@/state/currentCard';
import { FeatureKey, useFeatureOn } from '@/state/remoteConfig';
import { ActionSheetContainer } from '@/ui/actionSheet/ActionSheetContainer';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { drawing } from '@/ui/icon/Icon';
import { WalletMode } from '@/utils/cardId';
import { RouteName } from '@/utils/routeName.table';
import { useWalletScreenContext } from '../screen/WalletScreenProvider';
import { WalletTestIds } from '../testIds.table';

const COINS = drawing('arrow-up-right');
const BANK = drawing('landmark');

/** Asks where to, if there is more than one way: to an address, or from a card to a bank account. */
export function useSend(): () => void {
  const { sendActionSheetRef } = useWalletScreenContext();
  const { navigateToSend } = useWalletPageActions();
  const hasPage = useHasPage();
  const isAfterReview = useFeatureOn(FeatureKey.FeaturesOnAfterAppReview);
  const isCard = useCurrentWalletMode() === WalletMode.Hardware;
  // The choice needs three things together: the feature flag, a hardware wallet and a bank page
  // that is available. If one is missing, the press leads directly to sending.
  const hasChoice = isAfterReview && isCard && hasPage(RouteName.BRIDGE_XYZ_NAVIGATOR);
  return useCallback(() => {
    // Opening hours are read at the moment of the press, because they can change without a render.
    // If the sheet isn't mounted, the ref is empty and the press still leads to the send page.
    if (hasChoice && isBankRampOpen() && sendActionSheetRef?.current) sendActionSheetRef.current.show();
    else navigateToSend();
  }, [hasChoice, sendActionSheetRef, navigateToSend]);
}

export function SendActionSheetContainer() {
  const { t } = useTranslation();
  const { sendActionSheetRef } = useWalletScreenContext();
  const navigation = useRootNavigation();
  const checkWallet = useCheckWallet();
  const { navigateToSend } = useWalletPageActions();
  const isAfterReview = useFeatureOn(FeatureKey.FeaturesOnAfterAppReview);
  const explain = useExplainBankRamp();
  // The steps are nested: the wallet check wraps the explanation, which in turn receives the
  // opening of the bank page as its continuation. `checkWallet` returns a function, so nothing
  // starts until the withdrawal is chosen.
  const withdraw = checkWallet(() =>
    explain(() => openBankRamp(navigation, { tab: 'offramp', enterSource: 'wallet_offramp' })),
  );
  // The flag is tested again on a click, so while it is off even the withdrawal entry leads to the
  // ordinary send page.
  return (
    <ActionSheetContainer
      title={t('wallet_btn_send')}
      actionSheetRef={sendActionSheetRef}
      actions={[
        {
          key: 'BlockChainSend',
          Icon: COINS,
          iconSize: 32,
          bgColor: 'background2',
          title: t('send_optionModal_subtitle1'),
          description: t('send_optionModal_des1'),
          testID: WalletTestIds.send_button_blockchain,
        },
        {
          key: 'FiatWithdrawal',
          Icon: BANK,
          iconSize: 28,
          bgColor: 'background2',
          title: t('send_optionModal_subtitle2'),
          description: t('send_optionModal_des2'),
        },
      ]}
      clickAction={key => (isAfterReview && key === 'FiatWithdrawal' ? withdraw() : navigateToSend())}
    />
  );
}
