/*
 * Reports to the event tracker what the user does with the network fee while reviewing a transfer,
 * and the payment for rented energy as a sent transaction. The fee events go straight to the
 * tracker, and those about changing the fee's coin share pageAndCoin. trackRentEnergyTxSentEvent
 * only guards trackRental, which combines the order with a stored price and passes the result to
 * trackTxSentViewedEvent.
 */
import { AssetChangeType } from '@/chains/wallet/assetChange';
import { findCoinFacts } from '@/chains/wallet/coinFacts';
import { ServiceAction } from '@/chains/wallet/stakeAction';
import { getTokenAddress, isToken } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { getCoinPriceRepository } from '@/database/prices/coinPriceRepository';
import { trackTxSentViewedEvent } from '@/features/sign/tracking/txEvents';
import { ServiceType } from '@/features/sign/txTrackingData';
import { getEventNetworkByCoinType, getSymbol } from '@/services/coins/coinLookup';
import type { TronifyOrder } from '@/services/energyRental/records';
import { ActionEventName } from '@/services/tracking/eventNames.table';
import { pageOf } from '@/services/tracking/pages';
import { getEventTracker } from '@/services/tracking/trackers';
import { selectCurrentCardId } from '@/state/currentCard';
import { getStore } from '@/state/store';
import { DISPLAY_FIAT_DECIMALS } from '@/utils/amounts';
import { multiplyBN } from '@/utils/decimal';
import { RouteName } from '@/utils/routeName.table';

/**
 * The symbol is looked up for the card that is current at the moment of the event. It is undefined
 * if no facts are found for the coin.
 */
const pageAndCoin = (sendCoinType: CoinType) => ({
  current_page: pageOf(RouteName.SEND),
  network: getEventNetworkByCoinType(sendCoinType),
  symbol: findCoinFacts(sendCoinType, selectCurrentCardId(getStore().getState()))?.symbol,
});

export const trackGoChangePayFeeEvent = (sendCoinType: CoinType, payFeeList: readonly string[]): void =>
  getEventTracker().track({
    name: ActionEventName.SEND_REVIEW_DETAIL_GO_CHANGE_PAY_FEE,
    properties: { ...pageAndCoin(sendCoinType), payfee_list: payFeeList },
  });

/**
 * The coin being sent and the coins that pay its fee are separate here: from and to are only fee
 * coins, while network and symbol describe the sent one.
 */
export const trackChangePayFeeEvent = (sendCoinType: CoinType, from: CoinType, to: CoinType): void =>
  getEventTracker().track({
    name: ActionEventName.SEND_REVIEW_DETAIL_CHANGE_PAY_FEE,
    properties: {
      ...pageAndCoin(sendCoinType),
      from_fee_symbol: getSymbol(from),
      to_fee_symbol: getSymbol(to),
    },
  });

export const trackToggleEnergyRentalSwitchEvent = (event: {
  isOn: boolean;
  savedAmount: string;
  savedUsdAmount?: string;
  originalFee?: string;
  rentalFee?: string;
}): void =>
  getEventTracker().track({
    name: ActionEventName.SEND_REVIEW_DETAIL_TOGGLE_ENERGY_RENTAL_SWITCH,
    properties: {
      current_page: pageOf(RouteName.SEND),
      status: event.isOn ? 'on' : 'off',
      saved_amount: event.savedAmount,
      saved_usd_amount: event.savedUsdAmount,
      original_fee: event.originalFee,
      rental_fee: event.rentalFee,
    },
  });

/** The service sends the payment, so it must be tracked here. Errors never stop the transfer. */
export function trackRentEnergyTxSentEvent(order: TronifyOrder, userAddress: string): void {
  try {
    trackRental(order, userAddress);
  } catch (error) {
    console.warn('trackRentEnergyTxSentEvent >>> error = ', error);
  }
}

/**
 * May throw, for example while reading the price, so it is called through
 * trackRentEnergyTxSentEvent. An order paid in TRX has no requestExtraTrx and is reported with
 * '0'.
 */
function trackRental(order: TronifyOrder, userAddress: string): void {
  const { coinType, tronSendData, fullTransaction, pledgeEnergy, requestExtraTrx = '0' } = order;
  const { amount, to } = tronSendData;
  // Undefined for a payment in TRX, which has no contract. A payment in USDT reports the token's
  // contract.
  const tokenContractAddress = isToken(coinType) ? getTokenAddress(coinType) : undefined;
  const network = getEventNetworkByCoinType(coinType);
  const symbol = getSymbol(coinType);
  // Only the first price found counts. Without one, the rate is '0', so the event is still sent,
  // with an amount in USD of zero.
  const [price] = getCoinPriceRepository().queryCoinPricesByFilter({ coinType });
  const amountUsd = multiplyBN(amount, price?.usdRate ?? '0', DISPLAY_FIAT_DECIMALS);
  trackTxSentViewedEvent({
    coinType,
    fromRouteName: RouteName.CONFIRM_CARD,
    currentRouteName: RouteName.SENT_COMPLETE,
    serviceType: ServiceType.Tronify,
    action: ServiceAction.RENT_ENERGY,
    userAddress,
    network,
    contractAddress: tokenContractAddress,
    tokenContractAddress,
    targetAddress: to,
    amount,
    symbol,
    amountUsd,
    txType: AssetChangeType.Send,
    txId: fullTransaction.txID,
    assetChange: [
      {
        network,
        token_contract_address: tokenContractAddress,
        amount,
        symbol,
        amount_usd: amountUsd,
        transaction_type: AssetChangeType.Send,
      },
    ],
    rentEnergyProps: {
      payFeeSymbol: symbol,
      energyRental: true,
      energyRentalAmount: String(pledgeEnergy),
      energyRentalBuyTrxAmount: requestExtraTrx,
    },
  });
}
