/** For chains on which a wallet can receive, but not send yet. */
import type { CoinType } from '@/coins/coinType.table';
import { CoinUtils } from '@/services/coins/coinUtils';
import { QDFlowType, WalletMode } from '@/utils/cardId';
import { BaseApiAdapter } from './apiAdapter';
import { CardAccountSdkAdapter } from './cardAccountSdkAdapter';
import type { ChainAccount, ChainWallet } from './chain';
import type { BaseSdkAdapter } from './sdkAdapter';
import { BaseSoftwareSdkAdapter } from './softwareSdkAdapter';
import { Wallet } from './wallet';

/**
 * Returns `never`, so the async methods below fit whatever result their base class declares. Being
 * async, they reject instead of throwing at the call.
 */
const refuse = (mainCoinType: CoinType, text: string): never => {
  throw new Error(`${CoinUtils.getCoinNameByCoinType(mainCoinType)} can't be ${text} yet.`);
};

/**
 * Refuses only what belongs to sending. Balances and the other queries still come from
 * `BaseApiAdapter`.
 */
class AddressOnlyApiAdapter extends BaseApiAdapter {
  estimateTxFee = async () => refuse(this.mainCoinType, 'sent from this wallet');

  readBack = async () => refuse(this.mainCoinType, 'sent from this wallet');

  sendTransaction = async () => refuse(this.mainCoinType, 'sent from this wallet');
}

class AddressOnlySdkAdapter extends BaseSoftwareSdkAdapter {
  /**
   * Lets callers find out beforehand, without running into the error of `signData`.
   */
  override canSign = () => false;

  signData = async () => refuse(this.mainCoinType, 'signed by this wallet');
}

class AddressOnlyCardSdkAdapter extends CardAccountSdkAdapter<undefined> {
  constructor(mainCoinType: CoinType, flow: QDFlowType, account: ChainAccount) {
    // The last argument is undefined to match the type parameter: there is nothing here for the
    // card to sign with.
    super(mainCoinType, flow, account, undefined);
  }

  override canSign = () => false;

  signData = async () => refuse(this.mainCoinType, 'signed by this card');
}

/**
 * Both signers take the same `account`, so addresses work in either flow while signing is refused.
 */
export const createAddressOnlySigner = (
  mainCoinType: CoinType,
  flow: QDFlowType,
  account: ChainAccount,
): BaseSdkAdapter =>
  flow === QDFlowType.SWFlow
    ? new AddressOnlySdkAdapter(mainCoinType, account)
    : new AddressOnlyCardSdkAdapter(mainCoinType, flow, account);

export const createAddressOnlyWallet: ChainWallet['createWallet'] = (signer, flow) => {
  const walletMode = flow === QDFlowType.SWFlow ? WalletMode.Software : WalletMode.Hardware;
  // The main coin is taken from the signer, so both halves of the wallet belong to the same chain.
  // No display, parser or event adapters are passed.
  return new Wallet(new AddressOnlyApiAdapter(signer.getMainCoinType(), walletMode), signer);
};
