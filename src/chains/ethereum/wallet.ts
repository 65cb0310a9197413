import { isAddressSameAsEth } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import type { EvmConfig } from '@/services/coins/evmNetworks';
import { QDFlowType, WalletMode } from '@/utils/cardId';
import { AddressOnlyCardSdkAdapter } from '../wallet/addressOnly';
import type { ChainWallet, ChainWallets } from '../wallet/chain';
import type { BaseSdkAdapter } from '../wallet/sdkAdapter';
import { Wallet } from '../wallet/wallet';
import { findEvmAccount } from './chain';
import { EthereumApiAdapter } from './ethereumApiAdapter';
import { EthereumDisplayAdapter } from './ethereumDisplayAdapter';
import { EthereumEventAdapter } from './ethereumEventAdapter';
import { EthereumSdkAdapter, OldEthereumSdkAdapter } from './ethereumSdkAdapter';
import { getEvmConfig } from './evmConfig';
import { EvmRawDataParser } from './evmRawDataParser';
import { SoftwareEvmSdkAdapter } from './softwareEvmSdkAdapter';

function requireEvmConfig(mainCoinType: CoinType): EvmConfig {
  const config = getEvmConfig(mainCoinType);
  if (!config) throw new Error(`Invalid evm config of coin type: ${mainCoinType}`);
  return config;
}

function createHardwareEvmSdkAdapter(
  mainCoinType: CoinType,
  flow: QDFlowType,
  config: EvmConfig,
): BaseSdkAdapter {
  if (mainCoinType === CoinType.ETH) return new OldEthereumSdkAdapter(flow, config);
  // The card's Ethereum scripts sign with Ethereum's key, and its screen calls every amount "ETH".
  return isAddressSameAsEth(mainCoinType) && config.symbol === 'ETH'
    ? new EthereumSdkAdapter(flow, config)
    : new AddressOnlyCardSdkAdapter(mainCoinType, flow, findEvmAccount(mainCoinType));
}

const evm: ChainWallet = {
  signers: {
    [QDFlowType.SWFlow]: mainCoinType => new SoftwareEvmSdkAdapter(requireEvmConfig(mainCoinType)),
    [QDFlowType.QDUFlow]: mainCoinType =>
      createHardwareEvmSdkAdapter(mainCoinType, QDFlowType.QDUFlow, requireEvmConfig(mainCoinType)),
  },
  createWallet(signer, flow) {
    const config = requireEvmConfig(signer.getMainCoinType());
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

/** All other EVM chains, the person's own too, are like the first. */
export const ethereumWallets: ChainWallets = {
  [CoinType.ETH]: evm,
  // Cards sign Ethereum Classic in a way of its own.
  [CoinType.ETC]: { ...evm, signers: { [QDFlowType.SWFlow]: evm.signers[QDFlowType.SWFlow] } },
};
