/** A chain that a wallet can receive on, and not yet send. */
import type { CoinType } from '@/coins/coinType.table';
import { CoinUtils } from '@/services/coins/coinUtils';
import { QDFlowType, WalletMode } from '@/utils/cardId';
import { BaseApiAdapter } from './apiAdapter';
import { CardAccountSdkAdapter } from './cardAccountSdkAdapter';
import type { ChainAccount } from './chain';
import { BaseSoftwareSdkAdapter } from './softwareSdkAdapter';
import { Wallet } from './wallet';

const refuse = (mainCoinType: CoinType, text: string): never => {
  throw new Error(`${CoinUtils.getCoinNameByCoinType(mainCoinType)} can't be ${text} yet.`);
};

class AddressOnlyApiAdapter extends BaseApiAdapter {
  estimateTxFee = async () => refuse(this.mainCoinType, 'sent from this wallet');

  sendTransaction = async () => refuse(this.mainCoinType, 'sent from this wallet');
}

class AddressOnlySdkAdapter extends BaseSoftwareSdkAdapter {
  signData = async () => refuse(this.mainCoinType, 'signed by this wallet');
}

export class AddressOnlyCardSdkAdapter extends CardAccountSdkAdapter<undefined> {
  constructor(mainCoinType: CoinType, flow: QDFlowType, account: ChainAccount) {
    super(mainCoinType, flow, account, undefined);
  }

  signData = async () => refuse(this.mainCoinType, 'signed by this card');
}

export const createAddressOnlyWallet = (
  mainCoinType: CoinType,
  flow: QDFlowType,
  account: ChainAccount,
): Wallet =>
  flow === QDFlowType.SWFlow
    ? new Wallet(
        new AddressOnlyApiAdapter(mainCoinType, WalletMode.Software),
        new AddressOnlySdkAdapter(mainCoinType, account),
      )
    : new Wallet(
        new AddressOnlyApiAdapter(mainCoinType, WalletMode.Hardware),
        new AddressOnlyCardSdkAdapter(mainCoinType, flow, account),
      );
