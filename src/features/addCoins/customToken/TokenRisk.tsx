/*
 * Asks the token detector about a contract and turns its answer into a warning. The hook delivers
 * the detector's flags, toUiTokenRisk reduces them to a single finding with a translated message,
 * and the view draws that as a card with a disclaimer, or nothing without a finding.
 */
import { View } from 'react-native';
import { RiskLevel } from '@/chains/wallet/kinds';
import { isEvm } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { getChainIdByCoinType } from '@/coins/evmChains';
import { TxRiskInfoCard } from '@/features/sign/confirmation/risk/TxRiskInfoCard';
import type { UiTxRiskInfo } from '@/features/sign/confirmation/risk/txRiskInfo';
import { reportErrorToSentry, SentryDomain } from '@/platform/errorReports/sentryWrapper';
import type { TokenRiskInfo } from '@/services/risk/riskInfo';
import { getTokenDetector } from '@/services/risk/tokenDetector';
import { useAnswer } from '@/ui/hooks/useAnswer';
import { i18n } from '@/ui/i18n/i18n';
import type { TextKey } from '@/ui/i18n/translations';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Text } from '@/ui/text/Text';
import { space } from '@/ui/theme/scale';
import { useWalletMode } from '@/ui/theme/WalletModeContext';

const CALLER = 'useDetectTokenRiskUseCase';

/** Checks whether a token's contract is known as malicious. EVM chains only. */
export function useDetectTokenRiskUseCase(network: CoinType, contractAddress?: string) {
  const walletMode = useWalletMode();
  // Because this is async, a network without a chain id gives a rejected promise instead of
  // throwing while the lookup is started.
  const detect = async (address: string): Promise<TokenRiskInfo> => {
    const chainId = getChainIdByCoinType(network);
    if (!chainId) throw new Error(`${CALLER} not supported coinType=${network}`);
    console.log(`${CALLER} chainId=${chainId} contractAddress=${address}`);
    return getTokenDetector().detectTokenRisk(chainId, address, walletMode);
  };
  // Without an address, or on a network that isn't EVM, this gives undefined instead of a promise,
  // and the detector isn't called. The wallet mode is a dependency because detect passes it on.
  return useAnswer(
    () => (contractAddress && isEvm(network) ? detect(contractAddress) : undefined),
    [network, contractAddress, walletMode],
    {
      toError(error) {
        reportErrorToSentry(error, SentryDomain.AppCore, CALLER);
        return error;
      },
    },
  );
}

/**
 * The order is the priority, since the search stops at the first flag that is set. A token marked
 * as both spam and malicious gets the High card.
 */
const FINDINGS: [keyof TokenRiskInfo, RiskLevel, TextKey][] = [
  ['isMalicious', RiskLevel.High, 'addToken_risk_malicious'],
  ['isSpam', RiskLevel.Medium, 'addToken_risk_spam'],
  ['isWarning', RiskLevel.Medium, 'addToken_risk_warning'],
];

/**
 * The default covers the time without an answer: an empty object has no flags, so there is no
 * finding and no card.
 */
export function toUiTokenRisk(found: TokenRiskInfo = {}): UiTxRiskInfo | undefined {
  const finding = FINDINGS.find(([flag]) => found[flag]);
  return finding && { riskLevel: finding[1], messages: [i18n.t(finding[2])] };
}

export function TokenRiskInfoView({ tokenRiskInfo }: { tokenRiskInfo?: UiTxRiskInfo }) {
  const { t } = useTranslation();
  if (!tokenRiskInfo) return null;
  return (
    <View style={{ gap: space.xs }}>
      <TxRiskInfoCard riskInfo={tokenRiskInfo} />
      <Text variant="support" color="text4" style={{ paddingHorizontal: space.xs }}>
        {t('tx_des_disclaimer')}
      </Text>
    </View>
  );
}
