/** How cards display EVM chains: by the coin's symbol, which the maker has signed for the chains it knows. */

import { chains } from 'maker-data/evm/chains.table';
import type { scripts } from 'maker-data/evm/scripts.table';
import { numberField, signatureField, textField } from '../engine/argument';
import { fitsCard } from '../engine/token';
import type { ListedToken } from '../ethereum/token';

export type ScriptKind = keyof typeof scripts;

/** Selectors of a staking contract that the card reads further than other calls. All in lower case, with "0x". */
interface StakingInfo {
  contractAddress: string;
  delegate: string;
  withdraw: string;
  undelegate: string;
}

interface ChainFields {
  id: number;
  /** The symbol of the chain's coin. */
  symbol: string;
  signature?: string;
  tokens?: Readonly<Record<string, ListedToken>>;
  /** Where the chain has scripts of its own. */
  scripts?: Partial<Record<ScriptKind, { scriptWithSignature: string }>>;
  stakingInfo?: StakingInfo | undefined;
  coinType?: string | undefined;
}

/** 60', the key of Ethereum, which almost all chains share. */
const ETHEREUM_KEY = '8000003c';

export class ChainProps {
  readonly id: number;
  readonly symbol: string;
  readonly tokens: Readonly<Record<string, ListedToken>>;
  readonly scripts: NonNullable<ChainFields['scripts']>;
  readonly stakingInfo: StakingInfo | undefined;
  readonly coinType: string;
  readonly #signature: string;

  constructor({ id, symbol, signature = '', tokens = {}, scripts = {}, stakingInfo, coinType }: ChainFields) {
    this.id = id;
    this.symbol = symbol;
    this.tokens = tokens;
    this.scripts = scripts;
    this.stakingInfo = stakingInfo;
    this.coinType = coinType ?? ETHEREUM_KEY;
    this.#signature = signatureField(signature);
  }

  /** The chain data that the maker signs: chain ID (8 bytes), length of the symbol (1), symbol (7). */
  toHexChainInfo(): string {
    const { id, symbol } = this;
    return [
      numberField(id, 8, 'chain ID'),
      numberField(symbol.length, 1, 'symbol length'),
      textField(symbol, 7, 'symbol'),
    ].join('');
  }

  /** Zeros for a chain that the maker doesn't know. */
  getSignature(): string {
    return this.#signature;
  }
}

/**
 * A network that the user has added. The card displays its chain ID too, and the coin's symbol only if there is room.
 */
export class CustomEvm extends ChainProps {
  constructor(id: number, symbol = '') {
    super({ id, symbol: fitsCard(symbol) ? symbol : '' });
  }
}

const FANTOM = 250;

/** 554' and 61': these chains have keys of their own. */
const COIN_TYPES: Readonly<Record<number, string>> = { 14: '8000022a', 19: '8000022a', 61: '8000003d' };

const FANTOM_STAKING: StakingInfo = {
  contractAddress: '0xfc00face00000000000000000000000000000000',
  delegate: '0x9fa6dd35',
  undelegate: '0x4f864df4',
  withdraw: '0x441a3e70',
};

/** By chain ID. */
export const CHAIN: Readonly<Record<number, ChainProps>> = Object.fromEntries(
  Object.entries(chains).map(([key, chain]) => {
    const id = Number(key);
    const stakingInfo = id === FANTOM ? FANTOM_STAKING : undefined;
    return [id, new ChainProps({ ...chain, id, stakingInfo, coinType: COIN_TYPES[id] })];
  }),
);
