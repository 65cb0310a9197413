/*
 * Takes a payout through two stages that the caller starts one after the other. prepare checks the
 * bank account, asks the service for an address and stores it with the submitted values, which
 * opens the preview. confirm turns that stored payout into transaction data, has it signed and
 * sent, and then resets the navigation. Errors of the first stage live in the task and those of
 * the second in separate state, but the caller gets them as one.
 */
import { CommonActions } from '@react-navigation/native';
import { useState } from 'react';
import { ServiceAction } from '@/chains/wallet/stakeAction';
import type { AddressEntity } from '@/coins/addressEntity';
import type { CoinType } from '@/coins/coinType.table';
import { ServiceType } from '@/features/sign/txTrackingData';
import { useSignAndSend } from '@/features/sign/useSignAndSend';
import { ApiRailCurrency } from '@/services/bankRamp/apiRecords';
import { errorToLog } from '@/services/bankRamp/apiReplies';
import { BridgeUtils } from '@/services/bankRamp/bridgeUtils';
import type { BridgeXyzExternalAccount } from '@/services/bankRamp/externalAccounts';
import {
  type BridgeXyzLiquidationAddress,
  createLiquidationAddress,
  DestinationPaymentRail,
  LiqudationAddressErrorMapper,
} from '@/services/bankRamp/payoutAddresses';
import { getEventNetworkByCoinType } from '@/services/coins/coinLookup';
import { trackActionEvent } from '@/services/tracking/enteredEvents';
import { ActionEventName, ViewedEventName } from '@/services/tracking/eventNames.table';
import { trackViewedEvent } from '@/services/tracking/pages';
import type { WalletEntity } from '@/services/wallets/walletEntity';
import { selectCustomerId } from '@/state/bridgeXyz';
import { getStore } from '@/state/store';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { useTask } from '@/utils/hooks/useTask';
import { RouteName } from '@/utils/routeName.table';
import { useBridgeXyzNavigation } from '../bankRampNavigation';
import type { PayoutEstimate } from './payoutFigures';
import { mapPayoutRawData } from './payoutRawData';

/** The values that the user has submitted. Later changes in the form don't affect them. */
interface PayoutRequest {
  coinType: CoinType;
  symbol: string;
  /** The service's name of the coin. */
  currency: string;
  /**
   * In coins and as text, such as '25'. It goes unchanged into the transaction data and the
   * events.
   */
  amount: string;
  payer: AddressEntity;
  /**
   * Within this hook it only feeds the events: for 25 coins and a fee of '0.15', the receiving
   * value '24.85' becomes fiat_amt.
   */
  estimate: PayoutEstimate;
}

/**
 * A request with the account and the address obtained for it. They are stored as one object, so
 * the preview and the transaction can't mix the values of two requests.
 */
export interface Payout extends PayoutRequest {
  account: BridgeXyzExternalAccount;
  target: BridgeXyzLiquidationAddress;
}

/**
 * Shared by the preview and the completion event, so both report the same figures. The customer is
 * read from the store when the event is sent.
 */
const eventOf = ({ coinType, symbol, amount, estimate }: Payout) => ({
  customer_id: selectCustomerId(getStore().getState()),
  network: getEventNetworkByCoinType(coinType),
  symbol,
  off_ramp_amt: amount,
  fiat_type: 'USD',
  fiat_amt: estimate.receiving,
});

/** Creates an address for a payout, shows a preview and then sends the coins there. */
export function usePayout(wallet: WalletEntity, externalId: string) {
  const { t } = useTranslation();
  const navigation = useBridgeXyzNavigation();
  const [payout, setPayout] = useState<Payout>();
  const [isPreviewVisible, setIsPreviewVisible] = useState(false);
  // Kept apart from the task's error and shown in preference to it.
  const [sendError, setSendError] = useState<Error>();
  const { signAndSend, isBusy, element } = useSignAndSend({
    coinType: wallet.coinType,
    defaultTrackingData: { serviceType: ServiceType.Bridge, action: ServiceAction.OFFRAMP },
  });

  const preparing = useTask(
    async (request: PayoutRequest) => {
      // This and the currency check come before the request, so an unsuitable account leads to no
      // new address at the service. The currency is compared in lower case: 'USD' passes like
      // 'usd', while 'eur' is refused.
      const account = BridgeUtils.getExternalAccountById(externalId);
      if (!account) throw new Error(t('bridgeXyz_offramp_error_noAccount'));
      // The bank would return the dollars, but the coins would already be gone.
      if (account.currency.toLowerCase() !== ApiRailCurrency.USD)
        throw new Error(t('bridgeXyz_offramp_error_onlyDollars'));
      const target = await createLiquidationAddress({
        coinType: request.coinType,
        currency: request.currency,
        externalId,
        destCurrency: ApiRailCurrency.USD,
        returnAddress: request.payer.address,
        destPaymentRail: DestinationPaymentRail.ACH,
      });
      return { ...request, account, target };
    },
    {
      whileRunning: 'ignore',
      // Logs the original error here, because only the mapped one goes on to the screen.
      toError(error) {
        console.error(`usePayout >>> error: ${errorToLog(error)}`);
        return LiqudationAddressErrorMapper.fromError(error);
      },
    },
  );

  const prepare = async (request: PayoutRequest) => {
    // Clear the old error, so that a new one is shown.
    setSendError(undefined);
    const next = await preparing.fetch(request);
    // Without a result, the stored payout and the preview stay as they are.
    if (!next) return;
    // confirm needs both the payout and the open preview, so they are set together.
    setPayout(next);
    setIsPreviewVisible(true);
    trackViewedEvent({
      eventName: ViewedEventName.BRIDGE_OFFRAMP_PREVIEW_VIEW,
      currentRouteName: RouteName.BRIDGE_XYZ_CREATE_OFFRAMP_LIQUIDATION_ADDRESS,
      extraProperties: eventOf(next),
    });
  };

  const confirm = async () => {
    // Closing the preview doesn't clear the payout. Without the second test, a payout that the
    // user has backed out of could still be confirmed.
    if (!payout || !isPreviewVisible) return;
    // Close the preview first, so that a second press can't send twice.
    setIsPreviewVisible(false);
    try {
      // This is inside the try because it throws for a target that doesn't fit, such as an address
      // of another chain. Nothing has been signed at that point.
      const rawData = mapPayoutRawData(wallet, payout.payer, payout.target, payout.amount);
      // A falsy result ends the payout quietly: no error, no completion event, and the user stays
      // on this screen.
      if (!(await signAndSend(rawData))) return;
    } catch (error) {
      console.error(`usePayout >>> error: ${errorToLog(error)}`);
      return setSendError(new Error(t('bridgeXyz_offramp_error_unsafe')));
    }
    trackActionEvent({
      eventName: ActionEventName.BRIDGE_OFFRAMP_COMPLETE,
      currentRouteName: RouteName.BRIDGE_XYZ_CREATE_OFFRAMP_LIQUIDATION_ADDRESS,
      extraProperties: eventOf(payout),
    });
    // Open the history, with the bank accounts below it.
    const routes = [
      { name: RouteName.BRIDGE_XYZ_CUSTOMER_PROFILE, params: { tab: 'offramp' } },
      { name: RouteName.BRIDGE_XYZ_LIQUIDATION_ADDRESS_HISTORY },
    ];
    // Index 1 makes the history the current screen. Going back from there leads to the payouts tab
    // of the profile, not to the form of the finished payout.
    navigation.dispatch(CommonActions.reset({ index: 1, routes }));
  };

  return {
    payout,
    isPreviewVisible,
    // The payout is kept, so its values are still there while the preview closes.
    hidePreview: () => setIsPreviewVisible(false),
    isPreparing: preparing.loading,
    /** From the press until the result is closed. */
    isBusy: preparing.loading || isPreviewVisible || isBusy,
    error: sendError ?? preparing.error,
    prepare,
    confirm,
    element,
  };
}
