import { RiskLevel } from '@/chains/wallet/kinds';
import type { TxRiskInfo } from '@/services/risk/riskInfo';
import { i18n } from '@/ui/i18n/i18n';
import type { TextKey } from '@/ui/i18n/translations';
import { foreignReason } from '@/utils/foreignText';
import type { UiDappRiskInfo } from '../request/requestTexts';

/** The risk of a request, with its reasons. */
export interface UiTxRiskInfo {
  riskLevel: RiskLevel;
  /** Never empty. */
  messages: string[];
  /** For a button that tries again. */
  tryAgain?: { isRunning: boolean; start: () => unknown };
}

/** Only the highest risk level that applies is shown. */
const VERDICTS: [RiskLevel, [keyof TxRiskInfo, TextKey][]][] = [
  [
    RiskLevel.High,
    [
      ['hasMaliciousAddress', 'ex_error_alert_maliciousAddress'],
      ['hasPhishingAttack', 'ex_error_alert_scamAddress'],
    ],
  ],
  [
    RiskLevel.Medium,
    [
      ['isUserMistake', 'ex_error_warning_confirmAddress'],
      ['isLosingTrade', 'ex_error_warning_confirmTransaction'],
    ],
  ],
];

function readVerdict(flags?: TxRiskInfo): UiTxRiskInfo | undefined {
  for (const [riskLevel, texts] of VERDICTS) {
    const messages = texts.filter(([flag]) => flags?.[flag]).map(([, key]) => i18n.t(key));
    if (messages.length) return { riskLevel, messages };
  }
  return undefined;
}

export const UiTxRiskInfoMapper = {
  /** A thief's request can fail now and be used later, so a failure hides no theft. */
  fromTokenRiskInfo(
    flags?: TxRiskInfo,
    revertedError?: string,
    isSignature = false,
  ): UiTxRiskInfo | undefined {
    const verdict = readVerdict(flags);
    if (!revertedError) return verdict;
    const failure = i18n.t(isSignature ? 'tx_status_defective_signature' : 'tx_status_defective', {
      errorMsg: foreignReason(revertedError),
    });
    const thefts = verdict?.riskLevel === RiskLevel.High ? verdict.messages : [];
    return { riskLevel: RiskLevel.High, messages: [...thefts, failure] };
  },
};

interface Findings {
  notices: readonly UiTxRiskInfo[];
  dappInfo?: UiDappRiskInfo;
}

/** Everything that speaks against the request, one line per reason. Empty if nothing does. */
export function gatherDangers({ notices, dappInfo }: Findings): string {
  const dangers = notices.filter(({ riskLevel }) => riskLevel === RiskLevel.High);
  return [dappInfo?.dangerousText, ...dangers.flatMap(({ messages }) => messages)].filter(Boolean).join('\n');
}
