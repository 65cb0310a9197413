/*
 * Shows an alert while there is a question about a token, and adds the token to the wallet if the
 * user agrees. The caller owns the question and learns the answer through the callbacks.
 */
import { nameToken } from '@/chains/wallet/coinFacts';
import { readTokenSymbol } from '@/coins/foreignToken';
import type { FoundToken } from '@/features/addCoins/customToken/useTokenInfo';
import { callAddCoins } from '@/features/coinRecovery/addCoins';
import { Alert } from '@/ui/alert/Alert';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { foreignText } from '@/utils/foreignText';

export interface TokenQuestion {
  token: FoundToken;
  site: string;
}

interface Props {
  question?: TokenQuestion;
  onAccept: () => void;
  onReject: () => void;
}

/** Asks whether to add a token that a page suggests. */
export function WatchTokenAlert({ question, onAccept, onReject }: Props) {
  const { t } = useTranslation();
  // Without a question there is no token, which hides the alert; the texts then get empty values.
  const { token, site = '' } = question ?? {};
  return (
    <Alert
      isVisible={!!token}
      title={t('browser_title_watchToken', {
        symbol: token ? nameToken(token.coinType, readTokenSymbol(token.symbol)) : '',
      })}
      message={t('browser_des_watchToken', { site: foreignText(site) })}
      leftButtonText={t('cmm_reject')}
      onLeftButtonClicked={onReject}
      rightButtonText={t('btn_add')}
      onRightButtonClicked={() => {
        // The page gets its answer without waiting for the token to be stored. Even if accepting
        // clears the question, `token` still holds the value from this rendering.
        onAccept();
        if (token) void callAddCoins([token.coinType], { [token.coinType]: token });
      }}
    />
  );
}
