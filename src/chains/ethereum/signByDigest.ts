/** Signing for keys that sign a bare digest: those of the software wallet and the Ro card. */
import { getEIP712MessageRawHex } from 'coin-packages/ethereum/message';
import { getEIP712TypedDataRawHex, requireTypedData } from 'coin-packages/ethereum/typedData';
import { keccak256, type Signature, type Transaction } from 'ethers';
import { EthDataType, type EvmRawData } from './evmRawData';
import { buildTransaction, toFields } from './transaction';

/** Signs a digest of 32 bytes in hex. */
export type SignDigest = (digest: string) => Promise<Signature>;

export async function signTransaction(transaction: Transaction, sign: SignDigest): Promise<string> {
  transaction.signature = await sign(transaction.unsignedHash);
  return transaction.serialized;
}

/** A transaction resolves to its raw form, a message or typed data to its signature. */
export async function signByDigest(chainId: number, rawData: EvmRawData, sign: SignDigest): Promise<string> {
  const { dataType, data = '', fee } = rawData;
  const signHash = async (hex: string) => (await sign(keccak256(hex))).serialized;
  switch (dataType) {
    case EthDataType.Transfer:
    case EthDataType.SmartContract:
      if (!fee?.gasLimit || !fee.nonce) throw new Error('signByDigest >>> the fee is not estimated');
      return signTransaction(buildTransaction(chainId, toFields(rawData)), sign);
    case EthDataType.Message:
      return signHash(getEIP712MessageRawHex(data));
    case EthDataType.TypedData: {
      const typedData: unknown = JSON.parse(data);
      requireTypedData(typedData, 'signByDigest');
      return signHash(getEIP712TypedDataRawHex(typedData));
    }
    default:
      throw new Error(`signByDigest unsupported dataType:${dataType}`);
  }
}
