/*
 * Maps coin types to line drawings that need no download. Signs used by several coins are
 * constants, and the entries add the disc colours. The table is put together once, when the module
 * loads: fixed entries first, then the tokens that drawOfficialTokens finds by symbol, then a few
 * more tokens. A later key replaces an equal earlier one. CoinDrawingSvg renders an entry as a
 * component, and toSvgText turns it into a string.
 */
import { getTokenType } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import { OFFICIAL_TOKENS } from '@/coins/tokens.table';
import { Trc20 } from './tokenTypes.table';

/** A symbol on a circle, in a view box of 24 by 24. Lines are 1.75 wide with round ends. */
export interface CoinDrawing {
  /**
   * A colour that SVG accepts. toSvgText writes it into an attribute as it stands, so it can't
   * contain quotes.
   */
  disc: string;
  /** The path of the symbol. */
  sign: string;
  /**
   * White if left out. CoinDrawingSvg and toSvgText both set this default, and the one for the
   * width, so the two have to stay equal.
   */
  ink?: string;
  /** The line width, for dots and finer signs. */
  width?: number;
}

/**
 * White lines would be faint on the yellow discs of ZEC, BSC and BNB, so these set a dark ink.
 */
const DARK_INK = '#19191c';

/**
 * Two bowls on a stem, 4.4 and 4.6 high: from 7.5 down to 11.9, and on to 16.5. Four short lines
 * add 1.7 above and below.
 */
const bitcoin =
  'M9 7.5h4.4a2.2 2.2 0 0 1 0 4.4H9M9 11.9h5a2.3 2.3 0 0 1 0 4.6H9M9 7.5v9M10.8 5.8v1.7M13.2 5.8v1.7M10.8 16.5v1.7M13.2 16.5v1.7';
/**
 * The lines lie close together, so the sign brings its own width, thinner than the default. Spread
 * the whole object, as ETHER and ETC do, or the width is lost.
 */
const ether = {
  sign: 'M12 5 16.5 12.3 12 15 7.5 12.3zM7.5 12.3 12 10.3 16.5 12.3M8 15.3 12 19.3 16 15.3',
  width: 1.3,
};
/**
 * Shared by USD_COIN, USDJ and the two RLUSD entries, so a change here reaches all of them.
 */
const dollar =
  'M12 5.9v12.2M15 9.2c-.4-1-1.5-1.6-3-1.6-1.7 0-2.9.8-2.9 2.1 0 3.1 6 1.5 6 4.6 0 1.3-1.3 2.1-3.1 2.1-1.6 0-2.8-.6-3.2-1.7';
const tether = 'M7.8 7.8h8.4M12 7.8v9M7.6 11.9c0 1.6 8.8 1.6 8.8 0';

const BITCOIN: CoinDrawing = { disc: '#f7931a', sign: bitcoin };
const ETHER: CoinDrawing = { disc: '#627eea', ...ether };
const TETHER: CoinDrawing = { disc: '#26a17b', sign: tether };
const USD_COIN: CoinDrawing = { disc: '#2775ca', sign: dollar };
/**
 * Two curves mirrored about the middle at 12: the upper one reaches down to 10.6, the lower one up
 * to 13.4.
 */
const XRP: CoinDrawing = {
  disc: '#5d6b7c',
  sign: 'M7.4 7.5c1.3 1.4 3 3.1 4.6 3.1s3.3-1.7 4.6-3.1M7.4 16.5c1.3-1.4 3-3.1 4.6-3.1s3.3 1.7 4.6 3.1',
};

/** On every chain, for the issuer's official contracts only, because anybody can copy the name. */
const drawOfficialTokens = (name: string, drawing: CoinDrawing): Record<CoinType, CoinDrawing> =>
  Object.fromEntries(
    Object.entries(OFFICIAL_TOKENS).flatMap(([chain, tokens]) =>
      tokens
        .filter(({ symbol, contractAddress }) => symbol === name && contractAddress)
        .map(({ contractAddress }) => [getTokenType(chain, contractAddress), drawing]),
    ),
  );

/**
 * Look up arbitrary strings with Object.hasOwn, as the icon components do: a plain object also
 * answers to inherited names such as "constructor". The order of the keys matters too, because
 * cryptoIcons keeps the last drawing when coins share a symbol. Lines of length 0.01, as in the
 * sign for DOT, become round dots as wide as the line, there 2.6.
 */
export const COIN_DRAWINGS: Readonly<Record<CoinType, CoinDrawing>> = {
  [CoinType.BTC]: BITCOIN,
  [CoinType.BTC49]: BITCOIN,
  [CoinType.BTC84]: BITCOIN,
  [CoinType.BTC86]: BITCOIN,
  [CoinType.LTC]: { disc: '#4a6fa5', sign: 'M11.4 7 9.3 17h6.2M8 13.6l6-2.6' },
  [CoinType.BCH]: { disc: '#0ac18e', sign: bitcoin },
  [CoinType.DOGE]: {
    disc: '#b59a30',
    sign: 'M9.8 7.5h1.7c2.9 0 4.8 1.8 4.8 4.5s-1.9 4.5-4.8 4.5H9.8zM7.6 12h5',
  },
  [CoinType.KAS]: { disc: '#49b8a8', sign: 'M9 7.5v9M15.4 7.5 9.4 12l6 4.5' },
  [CoinType.ZEC]: {
    disc: '#f4b728',
    ink: DARK_INK,
    sign: 'M8.8 8.3h6.4l-6.4 7.4h6.4M12 6.2v2.1M12 15.7v2.1',
  },

  [CoinType.ETH]: ETHER,
  [CoinType.ETC]: { disc: '#3ab83a', ...ether },
  [CoinType.BSC]: {
    disc: '#f0b90b',
    ink: DARK_INK,
    sign: 'M12 6.8 17.2 12 12 17.2 6.8 12zM12 10.8l1.2 1.2-1.2 1.2-1.2-1.2z',
  },
  [CoinType.BNB]: {
    disc: '#f0b90b',
    ink: DARK_INK,
    sign: 'M12 6.8 17.2 12 12 17.2 6.8 12zM12 10.8l1.2 1.2-1.2 1.2-1.2-1.2z',
  },
  [CoinType.MATIC]: { disc: '#8247e5', sign: 'M12 6.8l4.5 2.6v5.2L12 17.2l-4.5-2.6V9.4zM12 10.2v3.6' },
  [CoinType.AVAXC]: { disc: '#e84142', sign: 'M7.4 16.4 12 7.6l4.6 8.8zM12 13.2v3.2' },
  [CoinType.ARETH]: { disc: '#2d74da', sign: 'M8 16.5 12 7.5l4 9M10.4 13.5 9 16.5' },
  [CoinType.OETH]: {
    disc: '#ff3b3b',
    sign: 'M9.6 9.2a2.8 2.8 0 1 0 0 5.6 2.8 2.8 0 0 0 0-5.6M14.6 14.8V9.2h1.2a1.7 1.7 0 0 1 0 3.4h-1.2',
  },
  [CoinType.BASE]: {
    disc: '#2563ff',
    sign: 'M7.2 12h7.3M12 7.2a4.8 4.8 0 1 1 0 9.6 4.8 4.8 0 0 1-4.8-4.8A4.8 4.8 0 0 1 12 7.2',
  },

  [CoinType.ADA]: { disc: '#2a5ada', sign: 'M8.2 16.8 12 7.2l3.8 9.6M7 11.8h10M7 14.3h10' },
  [CoinType.SOL]: {
    disc: '#8a4fe8',
    width: 1.4,
    sign: 'M9.4 7.5h7.2l-1.4 1.3H8zM7.4 11.35h7.2l1.4 1.3H8.8zM9.4 15.2h7.2l-1.4 1.3H8z',
  },
  [CoinType.TRX]: {
    disc: '#e5343d',
    sign: 'M7.2 7.8l8 1.2 2 1.9L11.6 17zM7.2 7.8l4.9 4.1 3.1-2.9M12.1 11.9 11.6 17',
  },
  [CoinType.XRP]: XRP,
  [CoinType.XLM]: {
    disc: '#6b7686',
    sign: 'M6.8 14.8 17.2 9.6M7.4 11.8a4.7 4.7 0 0 1 7.6-3.5M16.6 12.2a4.7 4.7 0 0 1-7.6 3.5',
  },
  [CoinType.DOT]: {
    disc: '#e6007a',
    width: 2.6,
    sign: 'M12 7.2h.01M12 16.8h.01M7.9 9.6h.01M16.1 9.6h.01M7.9 14.4h.01M16.1 14.4h.01',
  },
  [CoinType.TON]: { disc: '#0f98ea', sign: 'M7.4 8.2h9.2L12 16.8zM12 8.2v8.4' },
  [CoinType.SUI]: {
    disc: '#4a9bf5',
    sign: 'M12 6.6c2.6 2.9 4.2 5 4.2 7a4.2 4.2 0 0 1-8.4 0c0-2 1.6-4.1 4.2-7M10 14c.3 1 1 1.6 2 1.7',
  },
  [CoinType.APTOS]: { disc: '#4b5563', sign: 'M7.6 9h8.8M7.6 12h2.6l1.3-1.4 1.3 1.4h3.6M7.6 15h8.8' },
  [CoinType.ATOM]: {
    disc: '#5a6091',
    sign: 'M12 6.5c-1.4 0-2.3 2.4-2.3 5.5s.9 5.5 2.3 5.5 2.3-2.4 2.3-5.5S13.4 6.5 12 6.5M6.5 12c0 1.4 2.4 2.3 5.5 2.3s5.5-.9 5.5-2.3-2.4-2.3-5.5-2.3-5.5.9-5.5 2.3',
  },
  [CoinType.XTZ]: {
    disc: '#2c7df7',
    sign: 'M8 8.2h3.4M9.6 6.6v6.2c0 1.3.8 1.8 2.2 1.8M10.8 8.2h5.4l-3.4 3.4c2 0 3.4 1 3.4 2.7 0 1.6-1.2 2.7-3 2.7',
  },

  [Trc20.COIN_TYPE_JUST]: { disc: '#a83240', sign: 'M14 7.2v6.6a3 3 0 0 1-6 .3M10.8 7.2h5' },
  [Trc20.COIN_TYPE_USDJ]: { disc: '#a83240', sign: dollar },
  [Trc20.COIN_TYPE_WBTT]: { disc: '#4b5563', sign: 'M12 7l4.6 8.4H7.4zM9.6 11.2h4.8' },
  [Trc20.COIN_TYPE_WIN]: { disc: '#b98a2e', sign: 'M6.8 8.2l2.6 7.6L12 9.4l2.6 6.4 2.6-7.6' },

  ...drawOfficialTokens('USDT', TETHER),
  ...drawOfficialTokens('USDT0', TETHER),
  ...drawOfficialTokens('USDC', USD_COIN),
  [CoinType.BTC_OMNI]: TETHER,
  [CoinType.ETH_RLUSD]: { disc: '#2f6bd8', sign: dollar },
  [CoinType.XRP_RLUSD]: { disc: '#2f6bd8', sign: dollar },
  [CoinType.ETH_LBTC]: { disc: '#2fa59a', sign: bitcoin },
  [CoinType.ETH_DAI]: {
    disc: '#e9a12f',
    sign: 'M9 7.5h2.4c3 0 4.9 1.8 4.9 4.5s-1.9 4.5-4.9 4.5H9zM7 10.8h10M7 13.2h10',
  },
};
