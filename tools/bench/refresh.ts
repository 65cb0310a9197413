/** How many requests a refresh of a full wallet makes, beside the fewest that the services allow. */
import { spawn } from 'node:child_process';
import { controlServices } from 'simulators/services/control';
import { chainAccess } from '@/app/start/chainAccess';
import { COIN_TYPE_VS_API_COIN_SYMBOL_MAP } from '@/coins/backendSymbols.table';
import { getMainCoin } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import { isDeprecatedCoin } from '@/coins/deprecation';
import { getTokenMapKeys } from '@/coins/tokenMap';
import { prepareDatabase } from '@/platform/database';
import { getBalanceService } from '@/services/balances/balanceService';
import { getMarketDataService } from '@/services/market/marketDataService';
import { provideChainAccess } from '@/services/nodes/chainAccess';
import { getCurExRate } from '@/services/refresh/fiatRates';
import { print } from './measure';

const WALLETS = 300;

/** Every coin and official token, and tokens of the user's own until there are enough. */
const known = [...Object.keys(COIN_TYPE_VS_API_COIN_SYMBOL_MAP), ...getTokenMapKeys()].filter(
  coinType => !isDeprecatedCoin(coinType) && getMainCoin(coinType) !== CoinType.XRP,
);
const coinTypes = Array.from(
  { length: WALLETS },
  (_, index) => known[index] ?? `C2:0x${index.toString(16).padStart(40, '0')}`,
);

const child = spawn(process.execPath, ['--import', 'tsx', 'simulators/main.ts'], {
  env: { ...process.env, SIMULATORS_PORT: '0' },
  stdio: ['ignore', 'pipe', 'inherit'],
});
const url = await new Promise<string>(resolve => {
  child.stdout.on('data', data => {
    const address = /http:\S+/.exec(String(data))?.[0];
    if (address) resolve(address);
  });
});
globalThis.simulatedServices = url;
provideChainAccess(chainAccess);
await prepareDatabase();

const { log } = console;
console.log = () => {};
console.warn = () => {};
// One that the tokens of Solana can have accounts for; no other coin looks at it.
const ADDRESS = 'HAgk14JpMQLgt6rVgv7cBQFJWFto5Dqxi472uT3DKpqk';
const inputs = coinTypes.map(coinType => ({ coinType, addresses: [ADDRESS] }));
await Promise.all([
  getBalanceService().getBalances({ inputs }),
  getMarketDataService().getMarketData(coinTypes),
  getCurExRate(),
]);
console.log = log;

// One request each for balances, prices, stock prices and exchange rates; one for Zcash, which only its own node knows;
// and one for Cardano's spendable outputs, which also reveals tokens that the user hasn't added yet.
const FEWEST = 6;
const requests = await controlServices(url).requests();
const measured = requests.filter(({ path }) => !path.startsWith('/cash-out')).length;
print('Refresh', [
  { what: `Requests for ${WALLETS} wallets`, measured, against: FEWEST, aim: 1, unit: 'requests' },
]);
child.kill();
process.exit(0);
