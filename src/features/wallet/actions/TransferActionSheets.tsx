/*
 * Decides how sending and receiving start from the wallet: straight on a page, or through a sheet
 * that offers a crypto address and a bank account. `SEND` and `RECEIVE` hold what differs between
 * the two, so the hook and the sheet component work for both. Both find the same ref in the wallet
 * screen's context by the name in `sheet`: the component hands it to the container, and the hook
 * calls `show()` on it. The sheet's crypto entry ends in the same page action that the hook runs
 * when it doesn't ask.
 */
import { useCallback } from 'react';
import type { BankRampEntry } from '@/features/bankRamp/routes';
import { useRootNavigation } from '@/features/navigation/hooks';
import { useExplainBankRamp } from '@/features/pageActions/bankRampIntro';
import { openBankRamp } from '@/features/pageActions/openBankRamp';
import { useCheckWallet } from '@/features/pageActions/useCheckWallet';
import { useWalletPageActions } from '@/features/pageActions/useWalletPageActions';
import { isBankRampOpen } from '@/services/bankRamp/serviceWindow';
import { useCurrentWalletMode } from '@/state/currentCard';
import { FeatureKey, useFeatureOn } from '@/state/remoteConfig';
import type { ActionSheetItem } from '@/ui/actionSheet/ActionItem';
import { ActionSheetContainer } from '@/ui/actionSheet/ActionSheetContainer';
import type { TextKey } from '@/ui/i18n/translations';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { drawing } from '@/ui/icon/Icon';
import { WalletMode } from '@/utils/cardId';
import { useWalletScreenContext } from '../screen/WalletScreenProvider';
import { WalletTestIds } from '../testIds.table';

interface Way extends Pick<ActionSheetItem, 'key' | 'testID'> {
  titleKey: TextKey;
  descriptionKey: TextKey;
}

interface Transfer {
  /**
   * `sheet` and `page` are property names, looked up in the screen context and in the page
   * actions. That lets a constant select a ref and an action that can only be obtained through
   * hooks.
   */
  sheet: 'sendActionSheetRef' | 'receiveActionSheetRef';
  titleKey: TextKey;
  page: 'navigateToSend' | 'navigateToReceive';
  Icon: ActionSheetItem['Icon'];
  coins: Way;
  bank: Way;
  bankEntry: BankRampEntry;
}

const BANK = drawing('landmark');

export const SEND: Transfer = {
  sheet: 'sendActionSheetRef',
  titleKey: 'wallet_btn_send',
  page: 'navigateToSend',
  Icon: drawing('arrow-up-right'),
  coins: {
    key: 'BlockChainSend',
    titleKey: 'send_optionModal_subtitle1',
    descriptionKey: 'send_optionModal_des1',
    testID: WalletTestIds.send_button_blockchain,
  },
  bank: {
    key: 'FiatWithdrawal',
    titleKey: 'send_optionModal_subtitle2',
    descriptionKey: 'send_optionModal_des2',
  },
  bankEntry: { tab: 'offramp', enterSource: 'wallet_offramp' },
};

export const RECEIVE: Transfer = {
  sheet: 'receiveActionSheetRef',
  titleKey: 'wallet_btn_receive',
  page: 'navigateToReceive',
  Icon: drawing('arrow-down-left'),
  coins: {
    key: 'BlockChainReceive',
    titleKey: 'receive_optionModal_subtitle1',
    descriptionKey: 'receive_optionModal_des1',
    testID: WalletTestIds.receive_button_blockchain,
  },
  bank: {
    key: 'FiatDeposit',
    titleKey: 'receive_optionModal_subtitle2',
    descriptionKey: 'receive_optionModal_des2',
  },
  bankEntry: { tab: 'onramp', enterSource: 'wallet_onramp' },
};

/** If there are several ways, asks first: a crypto address or, with a card, a bank account. */
export function useTransfer({ sheet, page }: Transfer): () => void {
  const sheetRef = useWalletScreenContext()[sheet];
  const open = useWalletPageActions()[page];
  const isAfterReview = useFeatureOn(FeatureKey.FeaturesOnAfterAppReview);
  const isCard = useCurrentWalletMode() === WalletMode.Hardware;
  const hasChoice = isAfterReview && isCard;
  return useCallback(() => {
    // The service window is checked at each press, not while rendering, so a screen that stays
    // open still gets the current answer. If the window is closed or the ref holds no sheet, the
    // press goes straight to the page.
    if (hasChoice && isBankRampOpen() && sheetRef?.current) sheetRef.current.show();
    else open();
  }, [hasChoice, sheetRef, open]);
}

export function TransferActionSheet({ transfer }: { transfer: Transfer }) {
  const { sheet, titleKey, page, Icon, coins, bank, bankEntry } = transfer;
  const { t } = useTranslation();
  const navigation = useRootNavigation();
  const checkWallet = useCheckWallet();
  const open = useWalletPageActions()[page];
  const explain = useExplainBankRamp();
  // Nested from the outside in: the wallet check gets the explanation as its callback, and the
  // explanation gets the opening. The bank ramp opens only when both have called on.
  const openBank = checkWallet(() => explain(() => openBankRamp(navigation, bankEntry)));
  // Takes out the two text keys, so that only `key` and `testID` are spread into the item.
  // `titleKey` is renamed because the sheet's own `titleKey` is already in scope.
  const toItem = ({ titleKey: key, descriptionKey, ...way }: Way): ActionSheetItem => ({
    ...way,
    bgColor: 'background2',
    title: t(key),
    description: t(descriptionKey),
  });
  return (
    <ActionSheetContainer
      title={t(titleKey)}
      actionSheetRef={useWalletScreenContext()[sheet]}
      actions={[
        { ...toItem(coins), Icon, iconSize: 32 },
        { ...toItem(bank), Icon: BANK, iconSize: 28 },
      ]}
      clickAction={key => (key === bank.key ? openBank() : open())}
    />
  );
}
