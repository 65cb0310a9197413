/*
 * Shows a configured web address in the shared dapp view, with a warning alert above it. The
 * starting coin type follows the configuration: `ARETH_SEPOLIA` when Arbitrum Sepolia is enabled,
 * otherwise `ARETH`.
 */
import { CoinType } from '@/coins/coinType.table';
import { ServiceType } from '@/features/sign/txTrackingData';
import { Config } from '@/platform/config/config';
import { followLink } from '@/platform/links';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { useTrackWebViewDappConnectedEvent } from '../tracking/useTrackWebViewDappConnectedEvent';
import DappWebView from '../view/DappWebView';
import { WarningAlert } from './WarningAlert';

/** Opens a partner's page for perpetual contracts. */
export function Orderly() {
  const { t } = useTranslation();
  // The alert stores its flag under `perpetual_agreement_has_checked`. With another `stateKey`, it
  // would open again for people who have already ticked its checkbox.
  return (
    <>
      <DappWebView
        url={Config.getOrderlyDappUrl()}
        defaultCoinType={Config.isArbitrumSepoliaEnabled() ? CoinType.ARETH_SEPOLIA : CoinType.ARETH}
        defaultTrackingData={{ serviceType: ServiceType.PerpetualContract }}
        onRequestedAccount={useTrackWebViewDappConnectedEvent()}
      />
      <WarningAlert
        title={t('mk_btn_notice_perpetualContracts')}
        message={t('mk_btn_warning_perpetualContracts')}
        stateKey="perpetual_agreement"
        onLinkClicked={() => followLink(t('mk_link_warning_perpetualContracts_knowMore'))}
      />
    </>
  );
}
