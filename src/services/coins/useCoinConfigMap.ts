import type { CoinConfigMap } from '@/coins/coinConfig';
import { useSubscribedValue } from '@/utils/hooks/useSubscribedValue';
import type { Subscribe } from '@/utils/listeners';
import { getCoinConfigRepo, getCustomEvms } from './coinConfigRepository';

const read = () => getCoinConfigRepo().getCoinMap();
const subscribe: Subscribe = listener => getCustomEvms().subscribe(listener);

/** All coins. Updated when the user adds, changes or deletes a network. */
export const useCoinConfigMap = (): CoinConfigMap => useSubscribedValue(read, subscribe);
