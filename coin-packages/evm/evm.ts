/*
 * Turns a chain's number into all that EvmCoin needs to sign for it. The constructor looks the
 * chain up once and builds two descriptions from it: a dialect with the legacy form, messages and
 * typed data, and a form for EIP-1559 transactions. Each kind of signature in them pairs a script
 * with a function that lays out the card's argument in the order this script reads. These
 * functions keep the chain they were built with, so a coin never changes its chain.
 */
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';
import { handleHex } from 'card-sdk/utils/hex';
import type { Transaction } from 'ethers/transaction';
import { scripts } from 'maker-data/evm/scripts.table';
import { bytesField } from '../engine/argument';
import type { Kind } from '../engine/signOnCard';
import {
  type Dialect,
  EvmCoin,
  type Form,
  lengthOfData,
  type Unsigned,
  unsignedHex,
  unsignedWithoutData,
} from '../ethereum/evmCoin';
import { messageToHex } from '../ethereum/message';
import { findListed } from '../ethereum/token';
import { buildEIP1559, buildLegacy, type EIP1559Transaction } from '../ethereum/transaction';
import { encodeTypedData } from '../ethereum/typedData';
import { CHAIN, type ChainProps, CustomEvm, type ScriptKind } from './chains';

export { getEIP712MessageRawHex } from '../ethereum/message';
export { getEIP712TypedDataRawHex } from '../ethereum/typedData';
export { CHAIN };

/**
 * A chain's own script goes before the common one. Custom networks have none of their own, so they
 * get the common scripts.
 */
const findScript = (chain: ChainProps, kind: ScriptKind): string =>
  chain.scripts[kind]?.scriptWithSignature ?? scripts[kind];

/** Every argument has the chain in it, with the maker's signature. */
const chainFields = (chain: ChainProps): string[] => [chain.toHexChainInfo(), chain.getSignature()];

/** A call's data comes last, all other fields of the transaction first. */
const callFields = (chain: ChainProps, { transaction }: Unsigned): string[] => [
  unsignedWithoutData(transaction),
  ...chainFields(chain),
  transaction.data.slice(2),
];

/**
 * Both forms of transaction lay out their arguments alike and differ only in the names of their
 * scripts.
 */
function kindsOf(
  chain: ChainProps,
  names: Record<keyof Form<never>['kinds'], ScriptKind>,
): Form<never>['kinds'] {
  const script = (name: keyof typeof names) => findScript(chain, names[name]);
  const whole = ({ transaction }: Unsigned) => [unsignedHex(transaction), ...chainFields(chain)];
  return {
    transfer: { script: script('transfer'), fields: whole },
    token: { script: script('token'), fields: content => [...whole(content), content.token] },
    contract: { script: script('contract'), fields: content => callFields(chain, content) },
    longContract: {
      script: script('longContract'),
      // The data travels apart from the argument here, so its length takes its place, at the
      // front.
      fields: ({ transaction }) => [
        lengthOfData(transaction),
        unsignedWithoutData(transaction),
        ...chainFields(chain),
      ],
      longData: ({ transaction }) => transaction.data.slice(2),
    },
  };
}

function findStakingCall(chain: ChainProps, { to, data }: Transaction): Kind<Unsigned> | undefined {
  // The address is split off so that only selectors are left to compare with.
  const { contractAddress, ...selectors } = chain.stakingInfo ?? {};
  // A chain without staking stops here, and so does a new contract, which has no `to`. The stored
  // address is in lower case, so `to` must be lowered first.
  if (!contractAddress || to?.toLowerCase() !== contractAddress) return undefined;
  // Ten characters are "0x" and the four bytes of the selector.
  if (!Object.values(selectors).includes(data.slice(0, 10).toLowerCase())) return undefined;
  return {
    script: findScript(chain, 'signStakingTransaction'),
    // The argument is that of any other call; only the script differs.
    fields: content => callFields(chain, content),
  };
}

const toDialect = (chain: ChainProps): Dialect => ({
  findToken: findListed(Object.values(chain.tokens)),
  legacy: {
    // The chain's number comes after the spread, so it wins over one that the caller may have put
    // in the transaction.
    build: transaction => buildLegacy({ ...transaction, chainId: chain.id }),
    kinds: kindsOf(chain, {
      transfer: 'signTransaction',
      token: 'signERC20Transaction',
      contract: 'signSmartContractTransaction',
      longContract: 'signSmartContractSegmentTransaction',
    }),
    findKnownCall: transaction => findStakingCall(chain, transaction),
  },
  message: {
    script: findScript(chain, 'signMessage'),
    fields(text) {
      const message = messageToHex(text);
      // The length counts bytes, not characters, and goes in as decimal text: 10 bytes give "10",
      // which is 3130 in hex.
      const length = bytesToHex(utf8ToBytes(String(message.length / 2)));
      return [...chainFields(chain), length, message];
    },
  },
  typedData: {
    script: findScript(chain, 'signTypedData'),
    fields(data) {
      const { domainSeparator, message } = encodeTypedData(data);
      return [bytesField(domainSeparator, 32, 'domain separator'), ...chainFields(chain), handleHex(message)];
    },
  },
});

/**
 * There is no `findKnownCall` here: staking calls get a script of their own only in the legacy
 * form.
 */
const toEip1559 = (chain: ChainProps): Form<EIP1559Transaction> => ({
  build: transaction => buildEIP1559({ ...transaction, chainId: chain.id }),
  kinds: kindsOf(chain, {
    transfer: 'signEIP1559Transaction',
    token: 'signEIP1559ERC20Transaction',
    contract: 'signEIP1559SmartContractTransaction',
    longContract: 'signEIP1559SmartContractSegmentTransaction',
  }),
});

/** Has a Uvo or Ro card sign for any EVM chain, by its number. */
export default class Evm extends EvmCoin {
  readonly #chain: ChainProps;

  /** @param symbol the coin's symbol, for chains that the maker doesn't know */
  constructor(chainId: number, symbol?: string) {
    // For a chain in the table the caller's symbol is ignored.
    const chain = CHAIN[chainId] ?? new CustomEvm(chainId, symbol);
    super(chain.coinType, toDialect(chain), toEip1559(chain));
    this.#chain = chain;
  }

  getScript(kind: ScriptKind): string {
    return findScript(this.#chain, kind);
  }
}
