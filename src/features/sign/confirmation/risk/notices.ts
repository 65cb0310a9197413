/** Warnings and hints about a request, besides its amounts. */
import type { BtcRawData } from '@/chains/bitcoin/btcRawData';
import { type Allowance, AssetChangeType, type SimulateTxResult } from '@/chains/wallet/assetChange';
import { GivesRightsError, OtherNetworkError, OtherRequestError } from '@/chains/wallet/errors';
import { RiskLevel } from '@/chains/wallet/kinds';
import type { RawData, TxFee } from '@/chains/wallet/rawData';
import type { RecipientRisk } from '@/features/recipient/address/useRecipientRisk';
import { CLEAR_MS } from '@/services/payments/paymentFacts';
import type { EarlierPayment } from '@/services/payments/signedPayments';
import { CoinUiUtils } from '@/ui/coinIcon/CoinUiUtils';
import { i18n } from '@/ui/i18n/i18n';
import type { TextKey } from '@/ui/i18n/translations';
import { shortenAddress } from '@/ui/names/shortenAddress';
import { stringToLocalForDisplay } from '@/ui/numbers/localNumbers';
import { toShownFee } from '@/ui/numbers/shownAmount';
import { DateUtils } from '@/utils/dates';
import { BigNumber } from '@/utils/decimal';
import type { UiTxRiskInfo } from './txRiskInfo';

interface Facts {
  rawData: RawData;
  /** What the page that asks warns of. */
  warning?: string;
  /** The same was sent a moment ago, and this one doesn't replace it. */
  isRepeated?: boolean;
  /** Why the request can't be signed. */
  obstacle?: Error;
  /** What is known against its recipient. */
  recipientRisk: Pick<RecipientRisk, 'loss' | 'doubts'>;
  earlierPayments: readonly EarlierPayment[];
  tryAgain?: UiTxRiskInfo['tryAgain'];
  /** The request itself doesn't show what the call takes. */
  isOpaque: boolean;
  /** What others could take with a signature. */
  allowances?: readonly Allowance[];
  /** A mere hash is signed. */
  isHash?: boolean;
  /** The requesting site was reported, or pretends to be another one. */
  isSiteDangerous: boolean;
  /** The result of the simulation, and what it says against the request. */
  trial?: Partial<SimulateTxResult>;
  verdict?: UiTxRiskInfo;
  /** The request's amounts couldn't be determined. */
  failure?: Error;
  /** The usual fee, if the request's own is many times higher. */
  usualFee?: TxFee;
  /** For what is sent, or for anybody. */
  isFeeLarge?: boolean;
  /** The network would refuse the transaction. */
  isFeeTooLow?: boolean;
  /** The transaction would probably wait for long. */
  isRateLow?: boolean;
  /** The transaction would probably fail, and cost its fee. */
  isGasTooLow?: boolean;
}

const FATES: Readonly<Record<EarlierPayment['fate'], TextKey>> = {
  sent: 'tx_des_earlierSent',
  open: 'tx_des_earlierOpen',
  replaced: 'tx_des_earlierReplaced',
  beside: 'tx_des_earlierBeside',
};

function tellEarlierPayment({ recipient, mainCoinType, signedAt, fate }: EarlierPayment): string {
  return i18n.t(FATES[fate], {
    // Stakes and some requests of sites name no recipient.
    address: shortenAddress(recipient) || CoinUiUtils.getUiChainLabelDefaultCoin(mainCoinType),
    time: DateUtils.toFormatString(signedAt + CLEAR_MS, 'HH:mm'),
  });
}

/** A simulation only shows what moves now, not what an allowance lets others take later. */
function tellOpaqueCall({ rawData, trial, isSiteDangerous }: Facts): string[] {
  // Nobody is asked to trust whom another warning accuses.
  if (isSiteDangerous || Object.values(trial?.riskInfo ?? {}).some(Boolean)) return [];
  const { dappInfo, requester } = rawData;
  // Nor to trust a site whose name anybody could have borrowed.
  const who = dappInfo?.isClaimed ? undefined : dappInfo?.dappDomain || requester;
  if (trial?.isPartial)
    return [who ? i18n.t('tx_des_partlyOpaque', { who }) : i18n.t('tx_des_partlyOpaque_unnamed')];
  const { assetChanges, mayTakeMore = !assetChanges?.length } = trial ?? {};
  if ((assetChanges && !mayTakeMore) || trial?.revertedError) return [];
  const amount = rawData.mostTaken;
  if (amount !== undefined && who) return amount ? [i18n.t('tx_des_mostTaken', { who, amount })] : [];
  const isChecked = assetChanges && (trial?.riskInfo || trial?.mayTakeMore);
  const key = isChecked ? 'tx_des_nothingMovesYet' : 'tx_des_opaqueCall';
  return [who ? i18n.t(key, { who }) : i18n.t(`${key}_unnamed`)];
}

/** Of tokens of the same name, or in several transactions: each can be used up before the next one is given. */
function sumAllowances(allowances: readonly Allowance[] = []): Allowance[] {
  const sums = new Map<string, Allowance>();
  for (const { spender, symbol, amount } of allowances) {
    const key = `${spender} ${symbol}`;
    const { amount: before } = sums.get(key) ?? { amount: '0' };
    const isLimited = before !== undefined && amount !== undefined;
    sums.set(key, {
      spender,
      symbol,
      amount: isLimited ? new BigNumber(before).plus(amount).toFixed() : undefined,
    });
  }
  return [...sums.values()];
}

const tellAllowance = ({ spender, symbol, amount }: Allowance): string =>
  amount
    ? i18n.t('tx_des_allowance', {
        who: shortenAddress(spender),
        amount: `${stringToLocalForDisplay(amount)} ${symbol}`,
      })
    : i18n.t('tx_des_allowance_unlimited', { who: shortenAddress(spender), symbol });

function tellObstacle(obstacle: Error): string {
  if (obstacle instanceof OtherNetworkError) return i18n.t('tx_des_otherNetwork');
  if (obstacle instanceof GivesRightsError) return i18n.t('tx_des_givesRights');
  return i18n.t(obstacle instanceof OtherRequestError ? 'tx_des_otherRequest' : 'tx_des_unreadableRequest');
}

const spendsInscriptions = (rawData: BtcRawData): boolean => rawData.excludeInscription === false;

/** The app could leave out the transaction that pays the user. */
const isUncertainGain = ({ trial }: Facts): boolean =>
  !!trial?.isSeveral &&
  !!trial.assetChanges?.some(({ changeType }) => changeType === AssetChangeType.Receive);

export function getNotices(facts: Facts): UiTxRiskInfo[] {
  const { obstacle, earlierPayments, isOpaque, failure, usualFee, trial, verdict } = facts;
  const judge = (level: RiskLevel) => (verdict?.riskLevel === level ? verdict.messages : []);
  const { loss, doubts } = facts.recipientRisk;
  const losses = [
    ...(obstacle ? [tellObstacle(obstacle)] : []),
    ...(loss ? [loss] : []),
    ...(facts.isHash ? [i18n.t('tx_des_opaqueMessage')] : []),
    ...judge(RiskLevel.High),
  ];
  const warnings = [
    ...(facts.warning ? [facts.warning] : []),
    ...(facts.isRepeated ? [i18n.t('tx_des_sentAgain')] : []),
    ...judge(RiskLevel.Medium),
    ...doubts,
    ...(spendsInscriptions(facts.rawData) ? [i18n.t('send_btc_inscriptionWarning')] : []),
    ...earlierPayments.map(tellEarlierPayment),
    ...[facts.allowances, trial?.allowances].flatMap(sumAllowances).map(tellAllowance),
    ...(isOpaque ? tellOpaqueCall(facts) : []),
    ...(isUncertainGain(facts) ? [i18n.t('tx_des_severalTransactions')] : []),
    ...(usualFee
      ? [i18n.t('tx_des_dearFee', { amount: toShownFee(usualFee.amount), symbol: usualFee.symbol })]
      : facts.isFeeLarge
        ? [i18n.t('tx_des_largeFee')]
        : []),
    ...(facts.isFeeTooLow ? [i18n.t('tx_des_lowFee')] : []),
    ...(facts.isRateLow ? [i18n.t('ma_X_des_lowerFeeAlert')] : []),
    ...(facts.isGasTooLow ? [i18n.t('evmFee_error_gas')] : []),
    ...(failure ? [i18n.t('tx_des_changesUnknown')] : []),
  ];
  return [
    { riskLevel: RiskLevel.High, messages: losses },
    { riskLevel: RiskLevel.Medium, messages: [...new Set(warnings)], tryAgain: facts.tryAgain },
  ].filter(({ messages }) => messages.length);
}
