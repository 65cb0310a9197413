import { addressIndexToKeyId } from 'card-sdk/tx/keyId';
import ETH from 'coin-packages/ethereum/eth';
import type { EvmCoin } from 'coin-packages/ethereum/evmCoin';
import Evm from 'coin-packages/evm/evm';
import { computeAddress, getAddress } from 'ethers';
import type { EvmConfig } from '@/services/coins/evmNetworks';
import type { QDFlowType } from '@/utils/cardId';
import { CardAccountSdkAdapter } from '../wallet/cardAccountSdkAdapter';
import { CardDisplayType } from '../wallet/kinds';
import { EIP1559Transaction, LegacyTransaction, PersonalSign, TypedData } from './cardSigningInput';
import { findEvmAccount } from './chain';
import { EthereumDisplayAdapter } from './ethereumDisplayAdapter';
import { EthDataType, type EvmRawData, type EvmSignRequest } from './evmRawData';
import { hasEIP1559MaxFee, toFields } from './transaction';

/** Makes the package throw when the card's key doesn't belong to the sender. */
function signOnlyFor<Sdk extends EvmCoin>(sdk: Sdk, fromAddress: string): Sdk {
  const readKey = sdk.getPublicKey.bind(sdk);
  sdk.getPublicKey = async (...request) => {
    const publicKey = await readKey(...request);
    if (computeAddress(`0x${publicKey}`) !== getAddress(fromAddress.toLowerCase()))
      throw new Error('EthereumSdkAdapter.signData >>> the card does not hold the key of the from address');
    return publicKey;
  };
  return sdk;
}

/** Signs on the Uvo card for all EVM chains. */
export class EthereumSdkAdapter extends CardAccountSdkAdapter<() => EvmCoin> {
  constructor(
    flow: QDFlowType,
    private readonly config: EvmConfig,
    createSdk: () => EvmCoin = () => new Evm(config.chainId, config.symbol),
  ) {
    super(config.mainCoinType, flow, findEvmAccount(config.mainCoinType), createSdk);
  }

  /** A transaction resolves to its raw form, a message or typed data to its signature. */
  async signData(request: EvmSignRequest): Promise<string> {
    const { rawData } = request;
    const { dataType, data = '', fromAddress, index } = rawData;
    const sdk = signOnlyFor(this.getSdk()(), fromAddress);
    // The wallet that asks by QR codes knows addresses and networks that aren't stored here.
    const keyId = addressIndexToKeyId(this.mainCoinType, await this.getFromAddressIndex(fromAddress, index));
    switch (dataType) {
      case EthDataType.Transfer:
      case EthDataType.SmartContract:
        return this.#signTransaction(sdk, keyId, request);
      case EthDataType.Message:
        return sdk.signMessage(
          await PersonalSign.prepSignMessageData(keyId, data, ...this.#signerOf(request)),
        );
      case EthDataType.TypedData:
        return sdk.signTypedData(
          await TypedData.prepSignTypedData(keyId, JSON.parse(data), ...this.#signerOf(request)),
        );
      default:
        throw new Error(`EthereumSdkAdapter.signData unsupported dataType:${dataType}`);
    }
  }

  /** The last arguments of all that prepares a signature. */
  #signerOf = ({ confirmingCallback, authorizedCallback }: EvmSignRequest) =>
    [confirmingCallback, authorizedCallback, this.cardId] as const;

  async #signTransaction(sdk: EvmCoin, keyId: string, request: EvmSignRequest): Promise<string> {
    const { rawData } = request;
    const { chainId, rpcUrl } = this.config;
    const { gasLimit: gas, toAddress: to, ...fields } = toFields(rawData);
    if (!gas) throw new Error('EthereumSdkAdapter.signData >>> the fee is not estimated');
    const { tokenInfo } = rawData.fee ?? {};
    const transaction = { ...fields, keyId, from: rawData.fromAddress, to, gas, tokenInfo };
    const isOpaque = this.#isOpaque(rawData);
    if (hasEIP1559MaxFee(fields)) {
      const signData = await new EIP1559Transaction(chainId, transaction, rpcUrl).prepSignData(
        ...this.#signerOf(request),
      );
      return isOpaque
        ? sdk.signEIP1559SmartContractTransaction(signData)
        : sdk.signEIP1559Transaction(signData);
    }
    const signData = await new LegacyTransaction(chainId, transaction, rpcUrl).prepSignData(
      ...this.#signerOf(request),
    );
    return isOpaque ? sdk.signSmartContractTransaction(signData) : sdk.signTransaction(signData);
  }

  /** Whether the card will display a plain contract call, as the phone announces it. */
  #isOpaque = (rawData: EvmRawData): boolean =>
    new EthereumDisplayAdapter(this.config).getCardDisplayType(rawData) === CardDisplayType.Smart;
}

/** Ethereum has a card package of its own, older than that of the other EVM chains. */
export class OldEthereumSdkAdapter extends EthereumSdkAdapter {
  constructor(flow: QDFlowType, config: EvmConfig) {
    super(flow, config, () => new ETH());
  }
}
