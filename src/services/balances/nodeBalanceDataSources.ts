/** Chains whose balances are read from their nodes, address by address. */
import { getMainCoin, isToken } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import { readUnits } from '@/coins/units';
import type { ChainAccess } from '@/services/nodes/chainAccess';
import type { XrplRpcApi, XrplTrustLine } from '@/services/nodes/xrplRpcApi';
import { findTrustLine, letsTokenIn, readTokenBalance } from '@/services/nodes/xrplTrustLines';
import type { ZcashRpcApi } from '@/services/nodes/zcashRpcApi';
import { plusBN } from '@/utils/decimal';
import { lazy } from '@/utils/singleton';
import {
  type BalanceDataSource,
  type BalanceInput,
  type BalanceItem,
  type BalanceOutput,
  BalanceOutputMapper,
  readEachAddress,
} from './balanceMappers';

/**
 * Reads one address. The result leaves the address out, because whoever calls the reader already
 * has it.
 */
type Read = (address: string) => Promise<Omit<BalanceItem, 'address'>>;

/** Each input by itself, so that a failure doesn't affect the others. */
const answerEach = (
  inputs: BalanceInput[],
  answer: (input: BalanceInput) => Promise<BalanceOutput>,
): Promise<BalanceOutput[]> =>
  Promise.all(
    inputs.map(input =>
      answer(input).catch(error => {
        // The rejection becomes an ordinary output at the same position, so `Promise.all` still
        // resolves with one output per input.
        console.error(`getBalances >> coinType=${input.coinType} error=`, error);
        return BalanceOutputMapper.mapErrorBalanceOutput(input, error);
      }),
    ),
  );

/**
 * Nodes count in the smallest unit: 150000000 with 8 decimals is 1.5 ZEC.
 */
const ZATOSHI_DECIMALS = 8;
const DROP_DECIMALS = 6;
const WEI_DECIMALS = 18;

export class ZcashBalanceDataSource implements BalanceDataSource {
  readonly #getApi: () => ZcashRpcApi;

  constructor(getApi: () => ZcashRpcApi) {
    this.#getApi = getApi;
  }

  getBalances({ inputs }: { inputs: BalanceInput[] }): Promise<BalanceOutput[]> {
    return answerEach(inputs, async input => {
      // Thrown inside the async callback, so `answerEach` turns it into an error output for this
      // input and the other inputs are still read.
      if (input.coinType !== CoinType.ZEC) {
        throw new Error(
          `ZcashBalanceDataSource.getBalances >> coinType is not ZEC whiling handling coinType=${input.coinType}`,
        );
      }
      return readEachAddress(input, async address => {
        const { balance } = await this.#getApi().getBalance(address);
        // A missing balance counts as 0 instead of failing the address.
        return { balance: readUnits(balance || 0, ZATOSHI_DECIMALS) };
      });
    });
  }
}

/** The payload of XRP says how much the ledger reserves; that of a token, whether the account has a trust line. */
export class XrplBalanceDataSource implements BalanceDataSource {
  readonly #getApi: () => XrplRpcApi;

  constructor(getApi: () => XrplRpcApi) {
    this.#getApi = getApi;
  }

  getBalances({ inputs }: { inputs: BalanceInput[] }): Promise<BalanceOutput[]> {
    const api = this.#getApi();
    // Fetched once, however many coins need it.
    const serverInfo = lazy(() => api.getServerInfo());
    // Made anew for each call of `getBalances`, so a later query asks the ledger again. Within one
    // query, several tokens at the same address share one request.
    const trustLines = oncePerKey((address: string) => api.getAccountLines(address));
    const readXrp: Read = async address => {
      const [{ result }, server] = await Promise.all([api.getAccountInfo(address), serverInfo()]);
      const { Balance, OwnerCount } = result.account_data;
      const ledger = server.result.info.validated_ledger;
      const balance = readUnits(Balance, DROP_DECIMALS);
      // Without a validated ledger the reserve is unknown, and with nothing on the account there
      // is nothing to hold back, so both cases leave the payload out.
      if (!ledger || balance === '0') return { balance };
      // The base plus one increment for each object the account owns. With a base of 10, an
      // increment of 2 and an `OwnerCount` of 3, that is 10 + 3 * 2 = 16. These figures are in XRP
      // already, unlike `Balance`, which comes in drops.
      const reservedAmount = plusBN(ledger.reserve_base_xrp, OwnerCount * ledger.reserve_inc_xrp);
      return { balance, payload: { reservedAmount } };
    };
    return answerEach(inputs, input =>
      readEachAddress(
        input,
        isToken(input.coinType)
          ? async address => readTrustLine(input.coinType, await trustLines(address))
          : readXrp,
      ),
    );
  }
}

const readTrustLine = (coinType: CoinType, lines: XrplTrustLine[]): Omit<BalanceItem, 'address'> => ({
  balance: readTokenBalance(lines, coinType),
  payload: { revealed: letsTokenIn(findTrustLine(lines, coinType)) },
});

function oncePerKey<T>(ask: (key: string) => Promise<T>): (key: string) => Promise<T> {
  // Holds promises, not results, so a second caller joins a request that is still running. A
  // rejected promise stays too: everyone who asks for that key gets the same failure.
  const asked = new Map<string, Promise<T>>();
  return key => {
    const answer = asked.get(key) ?? ask(key);
    asked.set(key, answer);
    return answer;
  };
}

/** The networks that the user added. */
export class CustomEvmBalanceDataSource implements BalanceDataSource {
  readonly #getChains: () => ChainAccess;

  constructor(getChains: () => ChainAccess) {
    this.#getChains = getChains;
  }

  getBalances({ inputs }: { inputs: BalanceInput[] }): Promise<BalanceOutput[]> {
    // The reader is awaited before any address is read, so provider or contract is fetched once
    // per coin. If that fails, the whole input gets the error output.
    return answerEach(inputs, async input =>
      readEachAddress(
        input,
        isToken(input.coinType)
          ? await this.#readToken(input.coinType)
          : await this.#readCoin(input.coinType),
      ),
    );
  }

  async #readCoin(coinType: CoinType): Promise<Read> {
    const provider = await this.#getChains().getEvmProvider(getMainCoin(coinType));
    return async address => ({ balance: readUnits(await provider.getBalance(address), WEI_DECIMALS) });
  }

  async #readToken(coinType: CoinType): Promise<Read> {
    const contract = await this.#getChains().getErc20Contract(coinType);
    // Each token sets its own number of decimals, so it is asked once here and reused for all
    // addresses. A raw 2500000 with 6 decimals reads as 2.5.
    const decimals = Number(await contract.getFunction('decimals')());
    return async address => ({
      balance: readUnits(await contract.getFunction('balanceOf')(address), decimals),
    });
  }
}
