import { getMainCoin, isEvm } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import ethereum from '../page/ethereum.page?text';
import solana from '../page/solana.page?text';
import start from '../page/start.page?text';
import xrpl from '../page/xrpl.page?text';

interface Options {
  defaultChainId?: number;
  /** Whose providers the page gets; without one, all of them. */
  coinType?: CoinType;
}

/** The script with which a page finds the wallet. */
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
