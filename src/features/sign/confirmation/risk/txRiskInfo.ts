import { RiskLevel } from '@/chains/wallet/kinds';
import type { TxRiskInfo } from '@/services/risk/riskInfo';
import { i18n } from '@/ui/i18n/i18n';
import type { TextKey } from '@/ui/i18n/translations';
import { foreignText } from '@/utils/foreignText';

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

export const UiTxRiskInfoMapper = {
  fromTokenRiskInfo(flags?: TxRiskInfo, revertedError?: string): UiTxRiskInfo | undefined {
    if (revertedError) {
      const messages = [i18n.t('tx_status_defective', { errorMsg: foreignText(revertedError, 160) })];
      return { riskLevel: RiskLevel.High, messages };
    }
    for (const [riskLevel, texts] of VERDICTS) {
      const messages = texts.filter(([flag]) => flags?.[flag]).map(([, key]) => i18n.t(key));
      if (messages.length) return { riskLevel, messages };
    }
    return undefined;
  },
};
