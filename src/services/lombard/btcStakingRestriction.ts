/** Countries and users that may not stake Bitcoin. If a source fails, it restricts nobody. */
import * as v from 'valibot';
import { getApiCoinSymbol } from '@/coins/backendSymbols';
import { isCustomEvm } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { Config } from '@/platform/config/config';
import { SentryDomain, SentryWrapper } from '@/platform/errorReports/sentryWrapper';
import { gql } from '@/services/backend/gql';
import { getCoinGqlClient } from '@/services/backend/gqlClient';
import { AxiosFetcher } from '@/services/http/axiosFetcher';
import { listOf, readAnswer } from '@/utils/schema';
import { isSameText } from '@/utils/texts';
import { LONGEST_COVER_MS, timeout } from '@/utils/timeout';

interface IpDataSource {
  name: string;
  getAlpha3: () => Promise<string>;
}

const country = v.object({ alpha3: v.pipe(v.string(), v.nonEmpty()) });

export const MoonPayIpInfoDataSource: IpDataSource = {
  name: 'MoonPay',
  async getAlpha3() {
    const fetcher = new AxiosFetcher(Config.getMoonPayClientApiUrl());
    const reply = v.safeParse(country, await fetcher.get('', { apiKey: Config.getMoonPayClientApiKey() }));
    if (!reply.success) throw new Error('alpha3 not found in response');
    return reply.output.alpha3;
  },
};

/** The country from the first source that knows it. */
export async function getAlpha3(sources: readonly IpDataSource[] = [MoonPayIpInfoDataSource]) {
  for (const { name, getAlpha3: ask } of sources) {
    try {
      const alpha3 = await ask();
      console.log(`IpInfoService: data source ${name} returned alpha3=${alpha3}`);
      return alpha3;
    } catch (error) {
      console.warn(`IpInfoService: data source ${name} failed with error`, error);
    }
  }
  const failure = new Error('IpInfoService: all data sources failed.');
  SentryWrapper.reportError(failure, { domain: SentryDomain.APICall, caller: 'getAlpha3' });
  return undefined;
}

interface SanctionCheckInput {
  address: string;
  chain: string;
}

const sanctions = v.object({
  checkSanctionedAddresses: listOf(
    'checked addresses',
    v.object({ address: v.string(), isSanctioned: v.boolean() }),
  ),
});

const CHECK_SANCTIONS = gql<{
  inputs: SanctionCheckInput[];
}>`query CheckSanctions($inputs: [SanctionCheckInput!]!) {
  checkSanctionedAddresses(inputs: $inputs) { address isSanctioned }
}`;

async function fetchSanctionedAddresses(inputs: SanctionCheckInput[]): Promise<string[]> {
  if (!inputs.length) return [];
  try {
    const { data } = await getCoinGqlClient().queryDataOrThrow({
      query: CHECK_SANCTIONS,
      variables: { inputs },
    });
    const { checkSanctionedAddresses: checked } = readAnswer(sanctions, data, 'checkSanctionedAddresses');
    return checked.flatMap(({ address, isSanctioned }) => (isSanctioned ? [address] : []));
  } catch (error) {
    SentryWrapper.reportError(error, { domain: SentryDomain.APICall, caller: 'fetchSanctionedAddresses' });
    return [];
  }
}

const inTime = <T>(answer: Promise<T>): Promise<T | undefined> =>
  timeout(answer, LONGEST_COVER_MS).catch(() => undefined);

interface CheckedWallet {
  coinType: CoinType;
  addresses: string[];
}

export async function checkRestricted(
  wallets: readonly CheckedWallet[],
  refusedCountries: readonly string[] = [],
): Promise<boolean> {
  const inputs = wallets
    .filter(({ coinType }) => !isCustomEvm(coinType))
    .flatMap(({ coinType, addresses }) =>
      addresses.map(address => ({ address, chain: getApiCoinSymbol(coinType) })),
    );
  const [country, sanctioned = []] = await Promise.all([
    inTime(getAlpha3()),
    inTime(fetchSanctionedAddresses(inputs)),
  ]);
  const isRefused = !!country && refusedCountries.some(code => isSameText(code, country));
  if (isRefused) console.log(`BtcStakingRestriction: restricted by country alpha3=${country}`);
  if (sanctioned.length)
    console.log(`BtcStakingRestriction: restricted by OFAC sanctioned addresses=${sanctioned.join(', ')}`);
  return isRefused || sanctioned.length > 0;
}
