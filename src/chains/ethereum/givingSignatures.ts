/** Signatures that others can use as a payment, an allowance or a call of the signer. */
import { findSigned, pickSigned, type TypedData } from 'coin-packages/ethereum/typedData';
import { AbiCoder, dataLength, dataSlice, toBeHex } from 'ethers';
import type { CoinType } from '@/coins/coinType.table';
import { getCoinTypeByChainId } from '@/services/coins/evmNetworks';
import { isSameText } from '@/utils/texts';
import { attempt } from './contractCalls';
import { type Order, readListings, readSwap, requireAddress } from './orders';

/** What somebody can take with a signature. */
export interface Taking {
  /** The contract; empty for the chain's own coin. */
  token: string;
  /** In the smallest unit. Undefined for an allowance without a limit. */
  units: string | undefined;
  to: string;
  isAllowance: boolean;
}

export interface SignedTakings {
  takings: readonly Taking[];
  /** Others can accept each of them alone. */
  orders?: readonly Order[];
  /** The signature may move more than that, or something else. */
  isOpaque: boolean;
}

const take = (...takings: Taking[]): SignedTakings => ({ takings, isOpaque: false });
const NOTHING = take();
const ANYTHING: SignedTakings = { takings: [], isOpaque: true };

const pay = (token: unknown, units: unknown, to: unknown): Taking => ({
  token: requireAddress(token),
  units: String(BigInt(String(units))),
  to: requireAddress(to),
  isAllowance: false,
});

/** No token has as many units. In Permit2, this is the highest amount. */
const LIMITLESS = 2n ** 160n - 1n;

/** Nothing for an amount of 0, which ends an earlier allowance. */
function allow(token: unknown, units: unknown, to: unknown): Taking[] {
  const allowance = { ...pay(token, units ?? LIMITLESS, to), isAllowance: true };
  if (BigInt(allowance.units ?? 0) >= LIMITLESS) return [{ ...allowance, units: undefined }];
  return allowance.units === '0' ? [] : [allowance];
}

/** A call begins with four bytes that name its function. */
const isCall = (data: unknown): boolean => dataLength(String(data)) >= 4;

type Read = (typedData: TypedData, signer?: string) => SignedTakings;

type Struct = Readonly<Record<string, unknown>>;

const hasStruct = (part: unknown, isWanted: (struct: Struct) => boolean): boolean =>
  !!part &&
  typeof part === 'object' &&
  (isWanted(part as Struct) || Object.values(part).some(member => hasStruct(member, isWanted)));

/** A call without data pays out an account's ether. */
const isPayment = ({ data, value }: Struct): boolean => data === '0x' && Number(value) > 0;

const readCalls: Read = typedData =>
  findSigned(typedData, 'bytes').some(isCall) || hasStruct(typedData.message, isPayment) ? ANYTHING : NOTHING;

/** "toEthAddress" and "to_eth_address" are "to eth address". */
const toWords = (name: string): string =>
  name
    .replace(/([a-z\d])([A-Z])/g, '$1 $2')
    .replace(/[_\d]+/g, ' ')
    .trim()
    .toLowerCase();

/** Who gets something, or may take it. */
const TAKER =
  /^to\b|\bto$|\b(?:recipient|receiver|operator|spender|new owner|new wallet|new implementation)s?\b|\bbeneficiar(?:y|ies)\b|\bdestinations?(?: address)?$/;

/** What is bought or only named by a hash, and who gets a share of a price. */
const NO_TAKER =
  /\b(?:token|asset|currency|hash)(?: address)?$|^(?:token|asset|currency) to$|\b(?:fees?|royalty)\b/;

/**
 * Each name is read once, however many addresses it has, and only its beginning, as thousands of structs can share one:
 * a page could stop the application with that.
 */
const hasTaker = (struct: object, isWanted: (address: string) => boolean, isInTaker = false): boolean =>
  Object.entries(struct).some(([name, value]) => {
    const words = toWords(name.slice(0, 100));
    const isTaker = !NO_TAKER.test(words) && (isInTaker || TAKER.test(words));
    // Inside of `to` stands whom a letter is for. He gets nothing.
    return [value]
      .flat(Number.POSITIVE_INFINITY)
      .some(member =>
        member && typeof member === 'object'
          ? hasTaker(member, isWanted, isTaker && words !== 'to')
          : isTaker && isWanted(String(member)),
      );
  });

/**
 * Of any network, which may stand in front: "eip155:1:0x…". On TON, they can have hyphens. Zeros are nobody. A page can add
 * blanks, which its server overlooks.
 */
const ADDRESS = /^\s*(?:[\w-]+:)*(?!0x0+$|\d+$)(?:[a-z\d]{25,}|[\w-]{48})\s*$/i;

/**
 * Beside a sum, it can also be a name ("maya.eth") or the number of an account. Zeros are nobody. A destination without a dot is
 * a network.
 */
const isSentByName = ({ value, amount, tokenId, recipient, receiver, destination }: Struct): boolean =>
  (value ?? amount ?? tokenId) !== undefined &&
  ([recipient, receiver].some(to => typeof to === 'string' && !ADDRESS.test(to) && !/^(?:0x)?0*$/.test(to)) ||
    String(destination).includes('.'));

/**
 * In 32 bytes, an address has zeros in front, or the name of one of its accounts behind it. Only letters make a name: some
 * contracts read the last 20 bytes, and those could be somebody else's address.
 */
const toOwner = (address: string): string =>
  address
    .trim()
    .replace(/^.*:/, '')
    .replace(/^0x0{24}(?=.{40}$)/, '0x')
    .replace(/^(0x.{40})(?:[2-7][\da-f])*(?:00)*$/i, '$1');

/** What somebody keeps elsewhere, such as on an exchange, can be sent to anybody without a call. */
const readOthers: Read = (typedData, signer = '') => {
  const isOther = (address: string) => ADDRESS.test(address) && !isSameText(toOwner(address), signer);
  // Marketplaces list who gets the fees of an order.
  const message = { ...typedData.message, fees: undefined };
  return hasTaker(message, isOther) || hasStruct(message, isSentByName) ? ANYTHING : readCalls(typedData);
};

/** ERC-2612. DAI's own form has no amount: it allows everything or nothing. NFTs have one, too (ERC-4494). */
const readPermit: Read = typedData => {
  const { domain, message } = typedData;
  const { spender, value, increment, allowed, tokenId } = message;
  // A lender's contract takes calls in a permit of its own.
  if (tokenId !== undefined || findSigned(typedData, 'bytes').some(isCall)) return ANYTHING;
  if (String(allowed) === 'false') return NOTHING;
  return take(...allow(domain.verifyingContract, value ?? increment, spender));
};

/** EIP-3009. */
const readAuthorization: Read = ({ domain, message: { value, to } }) =>
  take(pay(domain.verifyingContract, value, to));

/**
 * WETH10 and tokens like it pay as in EIP-3009. A further field may be a fee, or name another token. Exchanges call it that
 * when money goes to another of their accounts.
 */
const readTransfer: Read = (typedData, signer) => {
  const isPlain = Object.keys(typedData.message).join() === 'owner,to,value,nonce,deadline';
  return (isPlain ? readAuthorization : readOthers)(typedData, signer);
};

/**
 * Permit2, for one or several tokens. Whatever stands beside them can't raise the amounts, but a token that is named
 * several times can be taken as often.
 */
const readPermit2: Read = ({ message: { permitted, details, spender } }) => {
  const permits = [permitted ?? details].flat() as { token: unknown; amount: unknown }[];
  const totals = new Map<string, bigint>();
  for (const { token, amount } of permits) {
    const contract = String(token).toLowerCase();
    totals.set(contract, (totals.get(contract) ?? 0n) + BigInt(String(amount)));
  }
  return take(...[...totals].flatMap(([token, units]) => allow(token, units, spender)));
};

/** `approvalBased(address,uint256,bytes)`: the account allows the paymaster the tokens for the fee. */
const APPROVAL_BASED = '0x949431dc';

/** zkSync's own transactions (type 113), in which addresses are numbers. */
const readZkSync: Read = (typedData, signer) => {
  if (typedData.domain.name !== 'zkSync') return readOthers(typedData, signer);
  const { to, value, data, paymaster, paymasterInput } = typedData.message;
  const toAddress = (number: unknown) => toBeHex(String(number), 20);
  const payment = value === '0' ? [] : [pay('', value, toAddress(to))];
  const input = String(paymasterInput);
  if (!input.startsWith(APPROVAL_BASED)) return { takings: payment, isOpaque: isCall(data) || isCall(input) };
  const [token, units] = AbiCoder.defaultAbiCoder().decode(['address', 'uint256'], dataSlice(input, 4));
  return { takings: [...payment, ...allow(token, units, toAddress(paymaster))], isOpaque: isCall(data) };
};

/** Also an order if it can't be read: a card's scan adds no price to it. */
const readListing: Read = ({ message }) => {
  const orders = attempt(() => readListings(message));
  return { takings: [], orders: orders ?? [], isOpaque: !orders };
};

const readOrder: Read = (typedData, signer) => {
  const order = readSwap(typedData.message, signer);
  if (!order) return readOthers(typedData, signer);
  const calls = readCalls(typedData);
  // A call could change the price.
  return { ...calls, orders: [calls.isOpaque ? { ...order, gained: [] } : order] };
};

/**
 * ERC-7739: `contents` are other typed data, signed for a contract's account, which pays and allows in place of the
 * signer. Payment links name no signer, and refuse this.
 */
const readContents: Read = ({ types, primaryType, domain, message }, signer) => {
  const { type = '' } = types[primaryType]?.find(({ name }) => name === 'contents') ?? {};
  if (!types[type] || !signer) return ANYTHING;
  const contents = message.contents as TypedData['message'];
  return readKind({ types, primaryType: type, domain, message: contents }, String(message.verifyingContract));
};

/** Lenders' contracts call it that when others may take out all deposits. Elsewhere, it can be a log-in. */
const readManager: Read = (typedData, signer) => {
  const { isAllowed, isAuthorized } = typedData.message;
  return String(isAllowed ?? isAuthorized) === 'true' ? ANYTHING : readOthers(typedData, signer);
};

/** Between the signer's own accounts, for a stake, and the fee of a site that trades there. */
const HARMLESS = ['UsdClassTransfer', 'TokenDelegate', 'ApproveBuilderFee'];

const readHyperliquid: Read = ({ primaryType }) =>
  HARMLESS.some(name => primaryType === `HyperliquidTransaction:${name}`) ? NOTHING : ANYTHING;

/**
 * By `primaryType`, which contracts check with the signature. In all other typed data, what matters is the calls that
 * they carry, which anybody could make, and who gets something.
 */
const KINDS: Readonly<Record<string, Read>> = {
  Permit: readPermit,
  PermitSingle: readPermit2,
  PermitBatch: readPermit2,
  PermitTransferFrom: readPermit2,
  PermitBatchTransferFrom: readPermit2,
  PermitWitnessTransferFrom: readPermit2,
  PermitBatchWitnessTransferFrom: readPermit2,
  TransferWithAuthorization: readAuthorization,
  ReceiveWithAuthorization: readAuthorization,
  // Of Polygon's older USDC.
  ApproveWithAuthorization: readPermit,
  IncreaseAllowanceWithAuthorization: readPermit,
  Transfer: readTransfer,
  Transaction: readZkSync,
  // Pays from a shared account, also without a call.
  SafeTx: () => ANYTHING,
  // ERC-7710: hands on the account of `delegator`. Votes are handed on without that field.
  Delegation: ({ message }) => (message.delegator === undefined ? NOTHING : ANYTHING),
  // Lets others borrow on what the signer has deposited.
  DelegationWithSig: () => ANYTHING,
  Authorization: readManager,
  TypedDataSign: readContents,
  // Hold the hash of anything, also of a permit, signed for a contract's account.
  CoinbaseSmartWalletMessage: () => ANYTHING,
  Kernel: () => ANYTHING,
  ReplaySafeHash: () => ANYTHING,
  // Their `bytes` are an attestation, a proof that the signer may vote, a public key, and the numbers of orders.
  Attest: () => NOTHING,
  Attestation: () => NOTHING,
  Vote: () => NOTHING,
  Add: () => NOTHING,
  OrderCancellations: () => NOTHING,
  OrderComponents: readListing,
  BulkOrder: readListing,
  // Marketplaces: a hash says what is sold, or a form that isn't read here.
  Order: (typedData, signer) =>
    typedData.message.collection === undefined ? readOrder(typedData, signer) : ANYTHING,
  Root: () => ANYTHING,
  Maker: () => ANYTHING,
  MakerOrder: () => ANYTHING,
  BatchOrder: () => ANYTHING,
  // Move what the same key has on other chains.
  HyperliquidTransaction: readHyperliquid,
  Tx: () => ANYTHING,
};

function readKind(typedData: TypedData, signer?: string): SignedTakings {
  // Some have a family and a name: "Family:Name".
  const [kind = ''] = typedData.primaryType.split(':');
  const read = (Object.hasOwn(KINDS, kind) && KINDS[kind]) || readOrder;
  return read(typedData, signer);
}

/** Only what is part of the signature: anything could stand in other fields. */
const parse = (data = ''): TypedData | undefined => attempt(() => pickSigned(JSON.parse(data)));

export function readSignedTakings(data: string | undefined, signer?: string): SignedTakings {
  const typedData = parse(data);
  // Nobody can sign it.
  if (!typedData) return NOTHING;
  return attempt(() => readKind(typedData, signer)) ?? ANYTHING;
}

/**
 * Polygon's older tokens name their network in `salt`, so that people can stay on Ethereum while they sign for them.
 * Other salts are random numbers.
 */
export function findSaltNetwork(data: string | undefined): CoinType | undefined {
  const { chainId, salt } = parse(data)?.domain ?? {};
  return chainId === undefined && salt !== undefined ? getCoinTypeByChainId(Number(salt)) : undefined;
}

/**
 * The signer's address can be a contract, too (EIP-7702): who has its signature can use it like the signer. Data that
 * hold others name the account that checks them beside these.
 */
export function givesAccountAway(data: string | undefined, signer: string): boolean {
  const { primaryType, domain, message } = parse(data) ?? {};
  const accounts = [
    domain?.verifyingContract,
    primaryType === 'Delegation' && message?.delegator,
    primaryType === 'TypedDataSign' && message?.verifyingContract,
    // ERC-4337: a call that the account makes.
    primaryType === 'PackedUserOperation' && message?.sender,
  ];
  return accounts.some(account => isSameText(String(account), signer));
}
