/**
 * The wallet contract (version 4, revision 2) that holds a user's coins. It sends whatever its key has signed, once per
 * sequence number.
 */
import { bytesToHex, hexToBytes } from '@noble/hashes/utils.js';
import { base64 } from '@scure/base';
import { lazy } from '@/utils/singleton';
import { addressBits, formatAddress, parseAddress, type TonAddress } from './address';
import {
  bitsOf,
  type Cell,
  coins,
  createCell,
  createCellWithText,
  fromBag,
  hashOf,
  toBag,
  uint,
} from './cells';

/** The contract as its authors have published it (ton-blockchain/wallet-contract, v4r2). */
const getCode = lazy(() =>
  fromBag(
    base64.decode(
      'te6ccgECFAEAAtQAART/APSkE/S88sgLAQIBIAIDAgFIBAUE+PKDCNcYINMf0x/THwL4I7vyZO1E0NMf0x/T//QE0VFDuvKhUVG68qIF+QFUEGT5EPKj+AAkpMjLH1JAyx9SMMv/UhD0AMntVPgPAdMHIcAAn2xRkyDXSpbTB9QC+wDoMOAhwAHjACHAAuMAAcADkTDjDQOkyMsfEssfy/8QERITAubQAdDTAyFxsJJfBOAi10nBIJJfBOAC0x8hghBwbHVnvSKCEGRzdHK9sJJfBeAD+kAwIPpEAcjKB8v/ydDtRNCBAUDXIfQEMFyBAQj0Cm+hMbOSXwfgBdM/yCWCEHBsdWe6kjgw4w0DghBkc3RyupJfBuMNBgcCASAICQB4AfoA9AQw+CdvIjBQCqEhvvLgUIIQcGx1Z4MesXCAGFAEywUmzxZY+gIZ9ADLaRfLH1Jgyz8gyYBA+wAGAIpQBIEBCPRZMO1E0IEBQNcgyAHPFvQAye1UAXKwjiOCEGRzdHKDHrFwgBhQBcsFUAPPFiP6AhPLassfyz/JgED7AJJfA+ICASAKCwBZvSQrb2omhAgKBrkPoCGEcNQICEekk30pkQzmkD6f+YN4EoAbeBAUiYcVnzGEAgFYDA0AEbjJftRNDXCx+AA9sp37UTQgQFA1yH0BDACyMoHy//J0AGBAQj0Cm+hMYAIBIA4PABmtznaiaEAga5Drhf/AABmvHfaiaEAQa5DrhY/AAG7SB/oA1NQi+QAFyMoHFcv/ydB3dIAYyMsFywIizxZQBfoCFMtrEszMyXP7AMhAFIEBCPRR8qcCAHCBAQjXGPoA0z/IVCBHgQEI9FHyp4IQbm90ZXB0gBjIywXLAlAGzxZQBPoCFMtqEssfyz/Jc/sAAgBsgQEI1xj6ANM/MFIkgQEI9Fnyp4IQZHN0cnB0gBjIywXLAlAFzxZQA/oCE8tqyx8Syz/Jc/sAAAr0AMntVA==',
    ),
  ),
);

/** Allows several wallets with one key. Everybody uses this default. */
const WALLET_ID = 698983191;

/** What the contract stores at first: sequence number 0, the wallet's ID, the key, and no extensions. */
const createWalletData = (publicKey: string): Cell =>
  createCell(`${uint(0, 32)}${uint(WALLET_ID, 32)}${bitsOf(hexToBytes(publicKey))}0`);

/** The wallet's initial state. Its address is the hash of this. */
const createInit = (publicKey: string): Cell => createCell('00110', getCode(), createWalletData(publicKey));

const accountOf = (publicKey: string): TonAddress => ({
  workchain: 0,
  hash: hashOf(createInit(publicKey)),
  isBounceable: false,
});

/** The key is hex. Returns the non-bounceable form, which can receive coins before the contract exists. */
export const toTonAddress = (publicKey: string): string => formatAddress(accountOf(publicKey));

/** Amounts are in nanotons. */
export interface WalletTransfer {
  seqno: number;
  /** In seconds since 1970. */
  expireAt: number;
  sendMode: number;
  /** Its form tells whether coins that nobody can accept come back. */
  toAddress: string;
  amount: string;
  /** A text for the recipient, or a message for a contract. */
  payload?: string | Cell | undefined;
}

function message({ toAddress, amount, payload = '' }: WalletTransfer): Cell {
  const to = parseAddress(toAddress);
  const flags = `01${to.isBounceable ? 1 : 0}0`;
  // The wallet fills in the sender; other currencies, fees, times and the initial state stay empty.
  const head = `${flags}00${addressBits(to)}${coins(amount)}${'0'.repeat(1 + 4 + 4 + 64 + 32 + 1)}`;
  if (typeof payload !== 'string') return createCell(`${head}1`, payload);
  return payload ? createCellWithText(head, payload) : createCell(`${head}0`);
}

/** The key signs the hash of this. */
export const toSignable = (transfer: WalletTransfer): Cell =>
  createCell(
    uint(WALLET_ID, 32) +
      uint(transfer.expireAt, 32) +
      uint(transfer.seqno, 32) +
      uint(0, 8) +
      uint(transfer.sendMode, 8),
    message(transfer),
  );

/** The message body for the wallet: the signature, followed by what was signed. */
export function toBody(transfer: WalletTransfer, signature: Uint8Array): Cell {
  const { bits, refs } = toSignable(transfer);
  return createCell(bitsOf(signature) + bits, ...refs);
}

/** Of a message that comes from outside of the network. The address that takes it follows. */
const HEAD = '1000';

/** The whole message to the network, in base 64. The first one of a wallet brings the contract along. */
export function toSigned(publicKey: string, transfer: WalletTransfer, signature: Uint8Array): string {
  const init = transfer.seqno === 0 ? [createInit(publicKey)] : [];
  const head = `${HEAD}${addressBits(accountOf(publicKey))}0000${init.length ? '11' : '0'}1`;
  return base64.encode(toBag(createCell(head, ...init, toBody(transfer, signature))));
}

/** The initial code and data, which a node needs for a wallet that isn't deployed yet. */
export const toInit = (publicKey: string): Record<'code' | 'data', string> => ({
  code: base64.encode(toBag(getCode())),
  data: base64.encode(toBag(createWalletData(publicKey))),
});

/** Reads a signed message: its ID and sequence number, and the message that the wallet will send. */
export function readSigned(signed: string) {
  const root = fromBag(base64.decode(signed));
  const { bits, refs } = root.refs.at(-1) ?? createCell('');
  // After the signature (512 bits): wallet ID and expiry (32 each), sequence number, operation (8) and send mode.
  const numberAt = (start: number, width: number) =>
    Number.parseInt(bits.slice(512 + start, 512 + start + width), 2);
  return {
    id: bytesToHex(hashOf(root)),
    isOf: (address: string) => root.bits.startsWith(HEAD + addressBits(parseAddress(address))),
    seqno: numberAt(64, 32),
    sendMode: numberAt(104, 8),
    message: refs.length === 1 && bits.length === 512 + 112 ? refs[0] : undefined,
  };
}
