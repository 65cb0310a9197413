/** The scanning service's verdict on a simulated transaction, for the account that sends it. */

import { marketOf } from '../coin/market';
import { toCoinUnit } from '../nodes/units';
import { PHISHING_HOSTS, SAFEKEEPERS, THIEVES } from './known.table';
import type { AssetDiff, Call, Movement, Trial } from './trial';

/** Receiving less than this share of the value that was given counts as a bad trade. */
const FAIR_SHARE = 0.5;

const isKnownThief = (address: string) => THIEVES.includes(address.toLowerCase());

/** Addresses within call data or typed data count too: the spender of an allowance is one of them. */
const namesThief = (data = ''): boolean => THIEVES.some(thief => data.toLowerCase().includes(thief.slice(2)));

const isPhishing = (url: string): boolean => PHISHING_HOSTS.some(host => url.includes(`//${host}`));

const worthOf = ({ asset }: AssetDiff, movements: Movement[]): number =>
  movements.reduce(
    (total, { raw_value = '0' }) =>
      total +
      Number(toCoinUnit(BigInt(raw_value), asset.decimals ?? 0)) * Number(marketOf(asset.symbol).priceUsd),
    0,
  );

/** The service's own words. */
interface Verdict {
  status: 'Success';
  result_type: 'Benign' | 'Warning' | 'Malicious';
  /** Often missing or empty, even for what is malicious. */
  classification?: string;
  reason?: string;
}

const WARNINGS = ['user_mistake', 'losing_trade'];

export function judge(call: Call, trial: Trial, dappUrl = ''): Verdict {
  const classification = classify(call, trial, dappUrl);
  const danger = WARNINGS.includes(classification) ? 'Warning' : 'Malicious';
  return { status: 'Success', result_type: classification ? danger : 'Benign', classification };
}

export const judgeSignature = (typedData: string): Verdict =>
  namesThief(typedData)
    ? { status: 'Success', result_type: 'Malicious', reason: 'seaport_farming' }
    : { status: 'Success', result_type: 'Benign' };

function classify(call: Call, trial: Trial, dappUrl: string): string {
  if (trial.touched.some(isKnownThief) || namesThief(call.data)) return 'known_malicious';
  if (isPhishing(dappUrl)) return 'drainer_contract';
  if (SAFEKEEPERS.includes(call.to?.toLowerCase() ?? '')) return '';
  const own = trial.diffs[call.from.toLowerCase()] ?? [];
  const given = own.reduce((sum, diff) => sum + worthOf(diff, diff.out), 0);
  const received = own.reduce((sum, diff) => sum + worthOf(diff, diff.in), 0);
  const isToken = ({ asset }: AssetDiff) => asset.address?.toLowerCase() === call.to?.toLowerCase();
  // Tokens that are sent to their own contract are lost.
  if ((trial.diffs[call.to?.toLowerCase() ?? ''] ?? []).some(diff => isToken(diff) && diff.in.length))
    return 'user_mistake';
  const isOwnTransfer = !call.data || call.data === '0x' || own.some(isToken);
  if (isOwnTransfer || !given) return '';
  if (!received) return trial.isEmptied ? 'drainer_contract' : '';
  return received < given * FAIR_SHARE ? 'losing_trade' : '';
}
