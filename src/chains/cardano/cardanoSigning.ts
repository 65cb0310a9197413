/** What is signed for Cardano: the same records for the phone and for every card. */
import { derivePublicKey, Role } from 'coin-packages/cardano/keys';
import { TxTypes } from 'coin-packages/cardano/transaction';
import { isAdaToken } from '@/coins/coinType';
import { getAddrIndexInDecimals } from '@/coins/keyId';
import { buildCardanoBaseAddress } from './account';
import { AdaDataType, type AdaRawData } from './adaRawData';
import { toCardanoCardSymbol } from './tokenMetadata';

const KINDS: Partial<Record<string, TxTypes>> = {
  [AdaDataType.transfer]: TxTypes.Transfer,
  [AdaDataType.register]: TxTypes.StakeRegister,
  [AdaDataType.registerAndDelegate]: TxTypes.StakeRegisterAndDelegate,
  [AdaDataType.delegate]: TxTypes.StakeDelegate,
  [AdaDataType.deregister]: TxTypes.StakeDeregister,
  [AdaDataType.withdraw]: TxTypes.StakeWithdraw,
  [AdaDataType.alwaysAbstain]: TxTypes.Abstain,
  [AdaDataType.message]: TxTypes.Message,
};

export function getCardanoTxType({ dataType = '', coinType }: AdaRawData): TxTypes {
  if (dataType === AdaDataType.transfer && isAdaToken(coinType)) return TxTypes.TokenTransfer;
  const kind = KINDS[dataType];
  if (!kind) throw new Error(`getCardanoTxType >>> unknown dataType=${dataType}`);
  return kind;
}

/** Refuses an account whose key doesn't own the sender's address: its signature would be worth nothing. */
export function findSigner({ fromAddress, fromAddressKeyId, index }: AdaRawData, accountKey: string) {
  const addressIndex = index ?? getAddrIndexInDecimals(fromAddressKeyId ?? '');
  if (buildCardanoBaseAddress(accountKey, addressIndex) !== fromAddress)
    throw new Error('findSigner >>> the key of the index does not match the from address');
  return { addressIndex, publicKey: derivePublicKey(accountKey, Role.Payment, addressIndex) };
}

export async function buildTransaction(rawData: AdaRawData, addressIndex: number) {
  const { tokenInfo } = rawData;
  const { toSignable } = await import('./library');
  const symbol = toCardanoCardSymbol(tokenInfo?.symbol);
  return toSignable({ ...rawData, ...(tokenInfo && { tokenInfo: { ...tokenInfo, symbol } }) }, addressIndex);
}
