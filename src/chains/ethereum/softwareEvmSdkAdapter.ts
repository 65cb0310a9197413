import { getEIP712MessageRawHex } from 'coin-packages/ethereum/message';
import { getEIP712TypedDataRawHex, requireTypedData } from 'coin-packages/ethereum/typedData';
import { getAddress, hexlify, keccak256, SigningKey } from 'ethers';
import type { EvmConfig } from '@/services/coins/evmNetworks';
import { ObjectUtils } from '@/utils/objects';
import { BaseSoftwareSdkAdapter } from '../wallet/softwareSdkAdapter';
import { toEvmAddress } from './address';
import { findEvmAccount } from './chain';
import { EthDataType, type EvmRawData, type EvmSignRequest } from './evmRawData';
import { buildTransaction, toFields } from './transaction';

/** Signs for every EVM chain with the phone's own keys. */
export class SoftwareEvmSdkAdapter extends BaseSoftwareSdkAdapter {
  constructor(private readonly config: EvmConfig) {
    super(config.mainCoinType, findEvmAccount(config.mainCoinType));
  }

  /** A transaction resolves to its raw form, a message or typed data to its signature. */
  async signData({ rawData }: EvmSignRequest): Promise<string> {
    const { dataType, data = '' } = rawData;
    switch (dataType) {
      case EthDataType.Transfer:
      case EthDataType.SmartContract:
        return this.#signTransaction(rawData);
      case EthDataType.Message:
        return this.#sign(rawData, getEIP712MessageRawHex(data));
      case EthDataType.TypedData: {
        const typedData: unknown = JSON.parse(data);
        requireTypedData(typedData, 'SoftwareEvmSdkAdapter.signData');
        return this.#sign(rawData, getEIP712TypedDataRawHex(typedData));
      }
      default:
        throw new Error(`SoftwareEvmSdkAdapter.signData unsupported dataType:${dataType}`);
    }
  }

  async #sign(rawData: EvmRawData, hex: string): Promise<string> {
    return (await this.#openKey(rawData)).sign(keccak256(hex)).serialized;
  }

  async #signTransaction(rawData: EvmRawData): Promise<string> {
    if (!rawData.fee?.gasLimit || !rawData.fee.nonce)
      throw new Error('SoftwareEvmSdkAdapter.signData >>> the fee is not estimated');
    const transaction = buildTransaction(this.config.chainId, toFields(rawData));
    transaction.signature = (await this.#openKey(rawData)).sign(transaction.unsignedHash);
    return transaction.serialized;
  }

  /** The key of the address that the request names: what an application asks for is never signed by another. */
  async #openKey({ index, fromAddress }: EvmRawData): Promise<SigningKey> {
    const position = ObjectUtils.checkNotNil(index, 'SoftwareEvmSdkAdapter.signData >>> invalid index');
    const { publicKey, privateKey } = await this.getNodeFromPath(`${this.getPath()}/0/${position}`);
    if (!publicKey || !privateKey) throw new Error('SoftwareEvmSdkAdapter.signData >>> a node without keys');
    if (toEvmAddress(publicKey) !== getAddress(fromAddress.toLowerCase()))
      throw new Error('SoftwareEvmSdkAdapter.signData >>> key of the index does not match the from address');
    return new SigningKey(hexlify(privateKey));
  }
}
