import { blake2b } from '@noble/hashes/blake2.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';
import { base64 } from '@scure/base';
import { coin, type Transport, tx, utils } from 'card-sdk';
import { PathType } from 'card-sdk/commands.table';
import type { AppPrivateKey } from 'card-sdk/crypto/appPrivateKey';
import { scripts } from 'maker-data/sui/scripts.table';
import { TOKENS } from 'maker-data/sui/tokens.table';
import { bytesField, isAscii, numberField } from '../engine/argument';
import { type Kind, readKeyAt, signOnCard } from '../engine/signOnCard';
import type { SignTxData } from '../engine/signTxData';
import { tokenFields } from '../engine/token';
import { toSignedText, toSuiAddress } from './signing';

/** 784', the index of Sui (SLIP-44). */
export const COIN_TYPE = '80000310';

export const pathOf = (addressIndex: number): string =>
  utils.getFullPath({ pathType: PathType.SLIP0010, pathString: `44'/784'/0'/0'/${addressIndex}'` });

export interface TransactionInfo {
  /** Ready to be signed, in base 64. */
  transaction: string;
  /** In the smallest unit. */
  amount: string;
  toAddress: string;
}

export interface TokenInfo {
  symbol: string;
  decimals: number;
  /** Package, module and name. */
  suiCoinType: string;
}

interface TokenTransferInfo extends TransactionInfo {
  tokenInfo: TokenInfo;
}

/**
 * The amount and recipient that the card displays, and the length of the transaction, which follows. The card checks
 * that the transaction matches them.
 */
const transferFields = ({ transaction, amount, toAddress }: TransactionInfo): string[] => [
  numberField(BigInt(amount), 8, 'amount'),
  bytesField(toAddress, 32, 'recipient'),
  numberField(base64.decode(transaction).length, 4, 'transaction length'),
];

const longData = ({ transaction }: TransactionInfo): string => bytesToHex(base64.decode(transaction));

const transfer: Kind<TransactionInfo> = { script: scripts.TRANSFER, fields: transferFields, longData };

const SYMBOL_LENGTH = 7;

/**
 * Token data signed by the maker takes precedence over the caller's. For all other tokens, the card displays the
 * token's type too.
 */
function fieldsOfToken({ symbol, decimals, suiCoinType }: TokenInfo): string[] {
  const official = TOKENS.find(row => row.suiCoinType === suiCoinType);
  const type = utf8ToBytes(suiCoinType);
  const shown = official ?? {
    symbol: [...symbol].filter(isAscii).join('').slice(0, SYMBOL_LENGTH),
    decimals,
    signature: '',
  };
  const contract = bytesToHex(blake2b(type, { dkLen: 32 }));
  return [
    numberField(type.length, 1, 'token type length'),
    bytesToHex(type),
    ...tokenFields({ ...shown, contract }, shown.signature, 32),
  ];
}

const tokenTransfer: Kind<TokenTransferInfo> = {
  script: scripts.TOKEN,
  fields: info => [...transferFields(info), ...fieldsOfToken(info.tokenInfo)],
  longData,
};

type Request = SignTxData & { transactionInfo: TransactionInfo };

/** Has a Uvo or Ro card sign for Sui. */
export default class SUI extends coin.EDDSACoin {
  constructor() {
    super(COIN_TYPE);
  }

  async getAddress(transport: Transport, appPrivateKey: AppPrivateKey, appId: string, addressIndex: number) {
    return toSuiAddress(await coin.getPublicKeyByPath(transport, appId, appPrivateKey, pathOf(addressIndex)));
  }

  /** Like the method below, resolves to the transaction and its signature as JSON. */
  signTransferTransaction = (data: Request): Promise<string> =>
    this.#sign(data, transfer, data.transactionInfo);

  signTokenTransferTransaction = (data: Request & { tokenInfo: TokenInfo }): Promise<string> =>
    this.#sign(data, tokenTransfer, { ...data.transactionInfo, tokenInfo: data.tokenInfo });

  async #sign<T extends TransactionInfo>(data: SignTxData, kind: Kind<T>, content: T): Promise<string> {
    const { signature, publicKey } = await signOnCard(data, {
      kind,
      content,
      readKey: () => readKeyAt(data, pathOf(data.addressIndex)),
      signatureType: tx.SignatureType.DER,
    });
    return toSignedText(base64.decode(content.transaction), signature, publicKey);
  }
}
