import { getMainCoin, isEvm } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import ethereum from '../page/ethereum.page?text';
import solana from '../page/solana.page?text';
import start from '../page/start.page?text';
import xrpl from '../page/xrpl.page?text';

interface Options {
  defaultChainId?: number;
  /** Limits the providers to those for this coin. Undefined for all. */
  coinType?: CoinType;
}

/** The script that adds the wallet's providers to a page. */
export function createInjectedProvider({ defaultChainId, coinType }: Options): string {
  const mainCoin = coinType && getMainCoin(coinType);
  const providers = [
    (!mainCoin || isEvm(mainCoin)) && ethereum,
    (!mainCoin || mainCoin === CoinType.SOL) && solana,
    (!mainCoin || mainCoin === CoinType.XRP) && xrpl,
  ];
  return `(() => {
window.quendalionChainId = ${defaultChainId};
${[start, ...providers].filter(Boolean).join('\n')}
})();
true;`;
}
