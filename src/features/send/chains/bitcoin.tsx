import { useEffect, useRef, useState } from 'react';
import { refreshSpendableBalance } from '@/chains/bitcoin/spendableBalance';
import { getMainCoin, isBtcCoin } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { requireCurrentCardId } from '@/state/currentCard';
import { getStore } from '@/state/store';
import { useLatestRef } from '@/utils/hooks/useLatestRef';
import { SECOND } from '@/utils/time';
import { useSendContext } from '../sendContext';
import { WalletSendContainer } from '../WalletSendContainer';

const PAUSE = 5 * SECOND;

interface Load {
  loading: boolean;
  error?: unknown;
}

function useLoadBtcUtxoBalances() {
  const [loads, setLoads] = useState<Readonly<Record<string, Load>>>({});
  const running = useRef(new Set<string>());
  const starts = useRef(new Map<string, number>());

  async function fetch(coinType: CoinType, address: string): Promise<void> {
    if (!isBtcCoin(coinType) || !address || running.current.has(address)) return;
    if (Date.now() - (starts.current.get(address) ?? 0) < PAUSE) return;
    running.current.add(address);
    starts.current.set(address, Date.now());
    const set = (load: Load) => setLoads(known => ({ ...known, [address]: load }));
    set({ loading: true });
    try {
      const cardId = requireCurrentCardId(getStore().getState(), 'useLoadBtcUtxoBalances.fetch');
      await refreshSpendableBalance(cardId, coinType, address);
      set({ loading: false });
    } catch (error) {
      console.log(`useLoadBtcUtxoBalances: get an error = ${error}`);
      starts.current.delete(address);
      set({ loading: false, error });
    } finally {
      running.current.delete(address);
    }
  }

  return { loads, fetch };
}

/** Retries until it succeeds, because forms that pay with Bitcoin need the whole balance. */
export function useRefreshBtcUtxoBalancesUseCase(coinType: CoinType, address = ''): Load {
  const { loads, fetch } = useLoadBtcUtxoBalances();
  const latestFetch = useLatestRef(fetch);
  const mainCoinType = getMainCoin(coinType);
  useEffect(() => {
    void latestFetch.current(mainCoinType, address);
  }, [address, mainCoinType, latestFetch]);
  const load = loads[address];
  const hasFailed = !!load?.error;
  useEffect(() => {
    if (!hasFailed) return undefined;
    const again = setTimeout(() => void latestFetch.current(mainCoinType, address), PAUSE);
    return () => clearTimeout(again);
  }, [hasFailed, address, mainCoinType, latestFetch]);
  return load ?? { loading: false };
}

/** Outputs with inscriptions can be worth more than their amount, so by default they aren't spent. */
export function BtcSendContainer() {
  const { fromAddress, wallet } = useSendContext();
  const [excludeInscription, setExcludeInscription] = useState(true);
  const { loading, error } = useRefreshBtcUtxoBalancesUseCase(wallet.coinType, fromAddress.address);
  return (
    <WalletSendContainer
      excludeInscription={excludeInscription}
      setExcludeInscription={setExcludeInscription}
      isInscriptionLoading={loading}
      isInscriptionFailed={!!error}
    />
  );
}
