/** The events at the end of every signing: one for failures and one for sent transactions. */
import { ServiceAction } from '@/chains/wallet/stakeAction';
import { getMainCoin, isCustomEvm } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { getCoinName } from '@/services/coins/coinLookup';
import { ViewedEventName } from '@/services/tracking/eventNames.table';
import type { EventProperties } from '@/services/tracking/eventTracker';
import { pageOf } from '@/services/tracking/pages';
import { getEventTracker } from '@/services/tracking/trackers';
import type { RouteName } from '@/utils/routeName.table';
import type { TxTrackingData } from '../txTrackingData';

interface Pages {
  fromRouteName?: RouteName;
  currentRouteName?: RouteName;
}

const commonProperties = ({
  fromRouteName,
  currentRouteName,
  txRpcUrl,
  ...data
}: Pages & Partial<TxTrackingData> & { txRpcUrl?: string }): EventProperties => ({
  from_page: pageOf(fromRouteName),
  current_page: pageOf(currentRouteName),
  service_type: data.serviceType,
  action: data.action ?? ServiceAction.NONE,
  tx_method: data.txMethod,
  dapp_name: data.dappName,
  url: data.url,
  // Node URLs may contain an API key, so only the host is tracked.
  tx_rpc_url: txRpcUrl && hostOf(txRpcUrl),
  is_mev_enabled: !!txRpcUrl,
  to_address_source: data.toAddressSource,
});

function hostOf(url: string): string {
  try {
    const { protocol, host } = new URL(url);
    return `${protocol}//${host}`;
  } catch {
    return '';
  }
}

export interface TxFailedEvent extends Pages, Partial<TxTrackingData> {
  error: Error;
  txRpcUrl?: string;
}

export function trackTxFailedViewedEvent({ error, ...event }: TxFailedEvent): void {
  getEventTracker().track({
    name: ViewedEventName.TX_FAILED_VIEW,
    properties: { ...commonProperties(event), error_message: error.message },
  });
}

export interface TxSentEvent extends Pages, Partial<TxTrackingData> {
  coinType: CoinType;
  userAddress?: string;
  network?: string;
  symbol?: string;
  targetAddress?: string;
  amount?: string;
  amountUsd?: string;
  txType?: string;
  txId?: string;
  contractAddress?: string;
  tokenContractAddress?: string;
  nftId?: string;
  receiveAmount?: string;
  receiveSymbol?: string;
  receiveTokenContractAddress?: string;
  receiveNftId?: string;
  receiveAmountUsd?: string;
  message?: string;
  assetChange?: EventProperties[];
  txRpcUrl?: string;
  unstakeAmount?: string;
}

export function trackTxSentViewedEvent(event: TxSentEvent): void {
  const mainCoin = getMainCoin(event.coinType);
  const { rentEnergyProps: rent } = event;
  getEventTracker().track({
    name: ViewedEventName.TX_SENT_VIEW,
    properties: {
      ...commonProperties(event),
      user_address: event.userAddress,
      // Custom networks are tracked under the name that the user gave them.
      network: isCustomEvm(mainCoin) ? getCoinName(mainCoin) : event.network,
      target_address: event.targetAddress,
      contract_address: event.contractAddress,
      token_contract_address: event.tokenContractAddress,
      nft_id: event.nftId,
      amount: event.amount,
      symbol: event.symbol,
      amount_usd: event.amountUsd,
      receive_amount: event.receiveAmount,
      receive_symbol: event.receiveSymbol,
      receive_token_contract_address: event.receiveTokenContractAddress,
      receive_nft_id: event.receiveNftId,
      receive_amount_usd: event.receiveAmountUsd,
      tx_type: event.txType,
      tx_id: event.txId,
      message: event.message,
      asset_change: event.assetChange,
      pay_fee_symbol: rent?.payFeeSymbol,
      energy_rental: rent?.energyRental ? 'yes' : 'no',
      energy_rental_amount: rent?.energyRentalAmount,
      energy_rental_buy_trx_amount: rent?.energyRentalBuyTrxAmount,
      unstake_amount: event.unstakeAmount,
    },
  });
}
