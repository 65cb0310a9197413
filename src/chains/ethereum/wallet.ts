/*
 * Puts together wallets for Ethereum-like chains from a signer and the adapters for network,
 * display, parsing and events. A factory in `signers`, chosen by flow, makes the signer for a main
 * coin; `createWallet` then takes that signer and looks up the network's configuration by the
 * signer's own coin. Ethereum Classic borrows the Ethereum entry for software wallets and uses its
 * own adapters for hardware ones.
 */
import { CoinType } from '@/coins/coinType.table';
import type { EvmConfig } from '@/services/coins/evmNetworks';
import { QDFlowType, WalletMode } from '@/utils/cardId';
import type { ChainWallet, ChainWallets } from '../wallet/chain';
import type { BaseSdkAdapter } from '../wallet/sdkAdapter';
import { Wallet } from '../wallet/wallet';
import { EthereumApiAdapter } from './ethereumApiAdapter';
import { EthereumClassicApiAdapter } from './ethereumClassicApiAdapter';
import { EthereumClassicSdkAdapter } from './ethereumClassicSdkAdapter';
import { EthereumDisplayAdapter } from './ethereumDisplayAdapter';
import { EthereumEventAdapter } from './ethereumEventAdapter';
import { EthereumSdkAdapter, OldEthereumSdkAdapter } from './ethereumSdkAdapter';
import { getEvmConfig } from './evmConfig';
import { EvmRawDataParser } from './evmRawDataParser';
import { MEvmSdkAdapter } from './mEvmSdkAdapter';
import { RoEthereumClassicSdkAdapter, RoEvmSdkAdapter } from './roEvmSdkAdapter';
import { SoftwareEvmSdkAdapter } from './softwareEvmSdkAdapter';

/**
 * The lookup can come back empty, and the adapters need a configuration. It runs when a signer or
 * wallet is made, not when this module loads, so a coin without a configuration fails only once it
 * is used.
 */
function requireEvmConfig(mainCoinType: CoinType): EvmConfig {
  const config = getEvmConfig(mainCoinType);
  if (!config) throw new Error(`Invalid evm config of coin type: ${mainCoinType}`);
  return config;
}

/**
 * Only Ethereum itself gets the old adapter. Any other coin in this flow, such as one of a custom
 * network, gets `EthereumSdkAdapter` with its own configuration.
 */
const createHardwareEvmSdkAdapter = (mainCoinType: CoinType, flow: QDFlowType): BaseSdkAdapter =>
  new (mainCoinType === CoinType.ETH ? OldEthereumSdkAdapter : EthereumSdkAdapter)(
    flow,
    requireEvmConfig(mainCoinType),
  );

const evm: ChainWallet = {
  signers: {
    [QDFlowType.SWFlow]: mainCoinType => new SoftwareEvmSdkAdapter(requireEvmConfig(mainCoinType)),
    [QDFlowType.QDUFlow]: mainCoinType => createHardwareEvmSdkAdapter(mainCoinType, QDFlowType.QDUFlow),
    [QDFlowType.QDRFlow]: mainCoinType => new RoEvmSdkAdapter(requireEvmConfig(mainCoinType)),
    [QDFlowType.QDMFlow]: mainCoinType => new MEvmSdkAdapter(requireEvmConfig(mainCoinType)),
  },
  createWallet(signer, flow) {
    // The coin comes from the signer because this entry serves many chains, not just
    // `CoinType.ETH`.
    const config = requireEvmConfig(signer.getMainCoinType());
    // Any flow other than `SWFlow` counts as hardware.
    const walletMode = flow === QDFlowType.SWFlow ? WalletMode.Software : WalletMode.Hardware;
    return new Wallet(
      new EthereumApiAdapter(flow, config, walletMode),
      signer,
      new EthereumDisplayAdapter(config),
      new EvmRawDataParser(),
      new EthereumEventAdapter(),
    );
  },
};

/** On cards, Ethereum Classic has adapters of its own. */
const ethereumClassic: ChainWallet = {
  signers: {
    [QDFlowType.SWFlow]: evm.signers[QDFlowType.SWFlow],
    [QDFlowType.QDUFlow]: () => new EthereumClassicSdkAdapter(QDFlowType.QDUFlow),
    [QDFlowType.QDRFlow]: mainCoinType => new RoEthereumClassicSdkAdapter(requireEvmConfig(mainCoinType)),
  },
  // The software branch still ends up with the settings of Ethereum Classic, since
  // `evm.createWallet` asks the signer for its coin. The hardware branch passes no display
  // adapter, parser or event adapter.
  createWallet: (signer, flow) =>
    flow === QDFlowType.SWFlow
      ? evm.createWallet(signer, flow)
      : new Wallet(new EthereumClassicApiAdapter(flow, requireEvmConfig(CoinType.ETC)), signer),
};

/** EVM chains without an entry here, custom networks included, are treated like Ethereum. */
export const ethereumWallets: ChainWallets = {
  [CoinType.ETH]: evm,
  [CoinType.ETC]: ethereumClassic,
};
