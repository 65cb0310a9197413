/*
 * Fills the staking page if the coin can't be staked with this wallet, with one of two
 * explanations: the firmware is too old, or the coin is missing.
 */
import type { CoinType } from '@/coins/coinType.table';
import { MissingCoin } from '@/features/coinRecovery/MissingCoin';
import { getSymbol } from '@/services/coins/coinLookup';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { EmptyState } from '@/ui/list/EmptyState';
import { useNeedFirmwareUpgrade } from './useNeedFirmwareUpgrade';

/** Explains why this wallet can't stake the coin yet, and what to do. */
export function StakingUnavailable({ coinType }: { coinType: CoinType }) {
  const { t } = useTranslation();
  const isTooOld = useNeedFirmwareUpgrade(coinType);
  // Checked first, so a wallet with old firmware that also lacks the coin is told about the
  // firmware.
  if (isTooOld) {
    return (
      <EmptyState
        icon="refresh-cw"
        title={t('staking_oldFirmware_title')}
        description={t('staking_oldFirmware_des', { symbol: getSymbol(coinType) })}
      />
    );
  }
  return <MissingCoin coinType={coinType} description={t('staking_noCoin_des')} />;
}
