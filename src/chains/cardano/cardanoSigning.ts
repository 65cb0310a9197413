/** Builds what is signed on Cardano: the same records for the software wallet and all cards. */
import { bytesToHex, hexToBytes } from '@noble/hashes/utils.js';
import { derivePublicKey, Role } from 'coin-packages/cardano/keys';
import { genTxBody, hashBody, TxTypes, toSigned } from 'coin-packages/cardano/transaction';
import { isAdaToken } from '@/coins/coinType';
import { getAddrIndexInDecimals } from '@/coins/keyId';
import { buildCardanoBaseAddress, deriveStakePublicKeyHex, requiresStakeKeyWitness } from './account';
import { AdaDataType, type AdaRawData, getStakeDeposit, parseAdaToLovelace } from './adaRawData';
import { createCip8SigningPayload, SignedMessageResult } from './cip8';
import { toCardanoCardSymbol } from './tokenMetadata';

/**
 * Token payments have no row, because their data type is `transfer` as well. A type without a row
 * makes `getCardanoTxType` throw.
 */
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
  // Has to precede the lookup, which would turn a token's payment into a plain `Transfer`.
  if (dataType === AdaDataType.transfer && isAdaToken(coinType)) return TxTypes.TokenTransfer;
  const kind = KINDS[dataType];
  if (!kind) throw new Error(`getCardanoTxType >>> unknown dataType=${dataType}`);
  return kind;
}

/** Finds the sender's address index. Throws if the address doesn't belong to the account. */
export function findSigner({ fromAddress, fromAddressKeyId, index }: AdaRawData, accountKey: string) {
  // An index that is set wins, even 0, because `??` skips only null and undefined. Otherwise the
  // index is read from the key ID.
  const addressIndex = index ?? getAddrIndexInDecimals(fromAddressKeyId ?? '');
  // Rebuilding the address proves that the key belongs to the sender. A witness by another key
  // couldn't unlock the sender's outputs.
  if (buildCardanoBaseAddress(accountKey, addressIndex) !== fromAddress)
    throw new Error('findSigner >>> the key of the index does not match the from address');
  return { addressIndex, publicKey: derivePublicKey(accountKey, Role.Payment, addressIndex) };
}

export async function buildTransaction(rawData: AdaRawData, addressIndex: number) {
  const { tokenInfo } = rawData;
  const { toSignable } = await import('./library');
  // The symbol is replaced in a copy, so `rawData` stays unchanged. Without `tokenInfo`, nothing
  // is added to the request.
  const symbol = toCardanoCardSymbol(tokenInfo?.symbol);
  return toSignable({ ...rawData, ...(tokenInfo && { tokenInfo: { ...tokenInfo, symbol } }) }, addressIndex);
}

/** Signs with the key of 1852'/1815'/0'/role/index. */
type Sign = (role: number, index: number, message: Uint8Array) => Promise<Uint8Array>;

/** Signing for keys that sign digests: the software wallet and newer Ro cards. Resolves to the signed transaction or message. */
export async function signRequest(rawData: AdaRawData, accountKey: string, sign: Sign): Promise<string> {
  const { addressIndex, publicKey } = findSigner(rawData, accountKey);
  if (rawData.dataType === AdaDataType.message) {
    const { fromAddress, signingMessage = '' } = rawData;
    const { sigStructure, toCoseSign1 } = createCip8SigningPayload(fromAddress, signingMessage);
    // Signs the CIP-8 structure made from the address and the message, not the bare text.
    const signature = await sign(Role.Payment, addressIndex, sigStructure);
    return new SignedMessageResult(publicKey, toCoseSign1(signature)).stringify();
  }
  const transaction = await buildTransaction(rawData, addressIndex);
  // `getStakeDeposit` answers in ADA while the body counts lovelace: 2 ADA become 2000000.
  const deposit = parseAdaToLovelace(getStakeDeposit(rawData));
  const body = genTxBody({ ...transaction, deposit }, accountKey, getCardanoTxType(rawData));
  // Both witnesses sign this one hash, so `body` must reach `toSigned` unchanged; any later edit
  // would invalidate them.
  const digest = hexToBytes(hashBody(body));
  const witnesses = [{ vkey: publicKey, sig: bytesToHex(await sign(Role.Payment, addressIndex, digest)) }];
  // Some types also need the stake key, and the ledger refuses them without its witness. That key
  // is always at index 0: a sender at address index 3 signs with the payment key 3 and the stake
  // key 0.
  if (requiresStakeKeyWitness(rawData.dataType)) {
    const sig = bytesToHex(await sign(Role.Stake, 0, digest));
    witnesses.push({ vkey: deriveStakePublicKeyHex(accountKey), sig });
  }
  return toSigned(body, witnesses);
}
