/** Which five adapters make a chain's wallet, by coin and by who holds the keys. */
import { getMainCoin, isAddressSameAsEth, isEvm } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import type { EvmConfig } from '@/services/coins/evmNetworks';
import { getQDFlowTypeByCardId, QDFlowType, WalletMode } from '@/utils/cardId';
import { EthereumApiAdapter } from '../ethereum/ethereumApiAdapter';
import { EthereumDisplayAdapter } from '../ethereum/ethereumDisplayAdapter';
import { EthereumEventAdapter } from '../ethereum/ethereumEventAdapter';
import { EthereumSdkAdapter, OldEthereumSdkAdapter } from '../ethereum/ethereumSdkAdapter';
import { getEvmConfig } from '../ethereum/evmConfig';
import { EvmRawDataParser } from '../ethereum/evmRawDataParser';
import { SoftwareEvmSdkAdapter } from '../ethereum/softwareEvmSdkAdapter';
import { AddressOnlyApiAdapter, AddressOnlySdkAdapter } from './addressOnly';
import { AddressOnlyCardSdkAdapter } from './cardAccountSdkAdapter';
import type { BaseSdkAdapter } from './sdkAdapter';
import { findSoftwareAccount } from './softwareAccounts';
import { Wallet } from './wallet';

/** Chains that the phone's own keys serve, beside the EVM chains. */
const SOFTWARE_WALLETS: Readonly<Record<CoinType, (mainCoinType: CoinType) => Wallet>> = {};

/** Chains that cards serve, beside the EVM chains. */
const HARDWARE_WALLETS: Readonly<Record<CoinType, (mainCoinType: CoinType, flow: QDFlowType) => Wallet>> = {
  // Tables are keyed by main coin, so a token must be resolved to its chain before the lookup.
  [CoinType.BTC86]: (mainCoinType, flow) =>
    new Wallet(
      new AddressOnlyApiAdapter(mainCoinType, WalletMode.Hardware),
      new AddressOnlyCardSdkAdapter(mainCoinType, flow, undefined),
    ),
};

/** What signs for EVM chains on a card, by the card's flow. */
const EVM_CARD_SIGNERS: Partial<
  Record<QDFlowType, (coinType: CoinType, evmConfig: EvmConfig) => BaseSdkAdapter>
> = {
  // Three outcomes, tried in order: Ethereum itself, then a chain with Ethereum's address and the
  // symbol ETH, then the rest. An EVM chain whose coin has another symbol ends with
  // `AddressOnlyCardSdkAdapter`, even if its address is the same.
  [QDFlowType.QDUFlow](coinType, evmConfig) {
    if (coinType === CoinType.ETH) return new OldEthereumSdkAdapter(QDFlowType.QDUFlow, evmConfig);
    // The card's Ethereum scripts sign with Ethereum's key, and its screen calls every amount "ETH".
    return isAddressSameAsEth(coinType) && evmConfig.symbol === 'ETH'
      ? new EthereumSdkAdapter(QDFlowType.QDUFlow, evmConfig)
      : new AddressOnlyCardSdkAdapter(coinType, QDFlowType.QDUFlow, undefined);
  },
};

/** Cards sign Ethereum Classic in a way of its own. */
const isEvmOnCards = (mainCoinType: CoinType) => isEvm(mainCoinType) && mainCoinType !== CoinType.ETC;

/**
 * Returns the error and leaves the `throw` to the caller, so that TypeScript sees that the code
 * ends there.
 */
const notSupported = (mainCoinType: CoinType) => new Error(`Not support coinType=${mainCoinType} wallet.`);

/**
 * For a coin that counts as EVM but has no config. It fails here, before an adapter is built.
 */
function requireEvmConfig(mainCoinType: CoinType): EvmConfig {
  const evmConfig = getEvmConfig(mainCoinType);
  if (!evmConfig) throw new Error(`Invalid evm config of coin type: ${mainCoinType}`);
  return evmConfig;
}

/**
 * Card and phone differ only in signer, flow and mode. The signer must be new for each call like
 * the adapters made here, since an adapter belongs to one wallet.
 */
const createEvmWallet = (
  flow: QDFlowType,
  evmConfig: EvmConfig,
  walletMode: WalletMode,
  signer: BaseSdkAdapter,
): Wallet =>
  new Wallet(
    new EthereumApiAdapter(flow, evmConfig, walletMode),
    signer,
    new EthereumDisplayAdapter(evmConfig),
    new EvmRawDataParser(),
    new EthereumEventAdapter(),
  );

/**
 * `createWallet` is the way in for any coin. The other methods take a main coin that is already
 * resolved.
 */
export const WalletFactory = {
  /** A token's wallet is its chain's. */
  createWallet(coinType: CoinType, cardId: string): Wallet {
    const mainCoinType = getMainCoin(coinType);
    // The card ID serves only to find the flow, which tells the phone's own wallet from a card.
    const flow = getQDFlowTypeByCardId(cardId);
    return flow === QDFlowType.SWFlow
      ? WalletFactory.createSoftwareWallet(mainCoinType)
      : WalletFactory.createHardwareWallet(mainCoinType, flow);
  },

  createSoftwareWallet(mainCoinType: CoinType): Wallet {
    // Ethereum Classic is included here, unlike on cards.
    if (isEvm(mainCoinType)) {
      const evmConfig = requireEvmConfig(mainCoinType);
      const signer = new SoftwareEvmSdkAdapter(evmConfig);
      return createEvmWallet(QDFlowType.SWFlow, evmConfig, WalletMode.Software, signer);
    }
    const create = SOFTWARE_WALLETS[mainCoinType];
    if (create) return create(mainCoinType);
    // The last resort: a coin without a wallet of its own needs at least a software account to get
    // the address-only adapters. Without one it is refused.
    if (!findSoftwareAccount(mainCoinType)) throw notSupported(mainCoinType);
    return new Wallet(
      new AddressOnlyApiAdapter(mainCoinType, WalletMode.Software),
      new AddressOnlySdkAdapter(mainCoinType),
    );
  },

  createHardwareWallet(mainCoinType: CoinType, flow: QDFlowType): Wallet {
    // Ethereum Classic doesn't pass this test and goes on to the table below, where a coin without
    // an entry is refused.
    if (isEvmOnCards(mainCoinType)) {
      const evmConfig = requireEvmConfig(mainCoinType);
      // The signer is chosen first, so an unsupported flow throws before the other adapters are
      // made.
      const signer = WalletFactory.createHardwareEvmSdkAdapter(mainCoinType, flow, evmConfig);
      return createEvmWallet(flow, evmConfig, WalletMode.Hardware, signer);
    }
    const create = HARDWARE_WALLETS[mainCoinType];
    if (!create) throw notSupported(mainCoinType);
    return create(mainCoinType, flow);
  },

  createHardwareEvmSdkAdapter(coinType: CoinType, flow: QDFlowType, evmConfig: EvmConfig): BaseSdkAdapter {
    const create = EVM_CARD_SIGNERS[flow];
    // The table is partial: a flow without an entry can't sign for any EVM chain, whatever the
    // coin.
    if (!create) throw new Error(`Not support coinType=${coinType} on qdFlowType=${flow}`);
    return create(coinType, evmConfig);
  },
};
