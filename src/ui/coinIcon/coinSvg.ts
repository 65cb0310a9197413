/** For lists that need a coin's icon as an SVG string. Screens use `WalletIcon`. */
import { coinTypeToCoinMap } from '@/coins/coins.table';
import { CoinType } from '@/coins/coinType.table';
import { COIN_DRAWINGS, type CoinDrawing } from './coinDrawings.table';
import { Erc20, Trc20 } from './tokenTypes.table';

/** Converts a coin's icon to an SVG document. */
export function toSvgText({ disc, sign, ink = '#ffffff', width = 1.75 }: CoinDrawing): string {
  const stroke = `stroke="${ink}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round"`;
  return (
    '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 120 120"><g transform="scale(5)">' +
    `<circle cx="12" cy="12" r="12" fill="${disc}"/><path d="${sign}" fill="none" ${stroke}/></g></svg>`
  );
}

/** The icons of all native coins, by symbol in lower case. */
export const cryptoIcons: Readonly<Record<string, string>> = Object.fromEntries(
  Object.entries(COIN_DRAWINGS).flatMap(([coinType, drawing]) => {
    const symbol = coinTypeToCoinMap[coinType]?.symbol;
    return symbol ? [[symbol.toLowerCase(), toSvgText(drawing)]] : [];
  }),
);

/** The coins that the purchase list needs as strings. */
const IN_TEXT: ReadonlySet<CoinType> = new Set([
  CoinType.ADA,
  CoinType.ATOM,
  CoinType.DOT,
  CoinType.TRX,
  CoinType.SOL,
  CoinType.BTC_OMNI,
  CoinType.BSC,
  CoinType.ETH,
  Erc20.COIN_TYPE_USDT,
  ...Object.values(Trc20),
]);

/** A coin's icon as an SVG string. Empty if there is none. */
export function getCryptoIconByType(coinType: CoinType): string {
  const drawing = IN_TEXT.has(coinType) ? COIN_DRAWINGS[coinType] : undefined;
  return drawing ? toSvgText(drawing) : '';
}
