import type { RefObject } from 'react';
import { isToken } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import type { TextKey } from '@/ui/i18n/translations';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { MarkdownText } from '@/ui/markdown/MarkdownText';
import { CommonModal, type CommonModalController } from '@/ui/modal/CommonModal';

const HELP: Readonly<Record<CoinType, TextKey>> = {
  [CoinType.ETH]: 'staking_help_eth',
  [CoinType.TRX]: 'staking_help_trx',
  [CoinType.ADA]: 'staking_help_ada',
  [CoinType.SOL]: 'staking_help_sol',
  [CoinType.DOT]: 'staking_help_dot',
  [CoinType.KSM]: 'staking_help_dot',
  [CoinType.XTZ]: 'staking_help_xtz',
};

interface Props {
  modalRef: RefObject<CommonModalController | undefined>;
  coinType: CoinType;
  entryAmount?: string;
}

/** How the coin's staking works, and how one gets out of it. */
export function StakingHelpModalView({ modalRef, coinType, entryAmount }: Props) {
  const { t } = useTranslation();
  const key = isToken(coinType) ? 'staking_help_token' : HELP[coinType];
  return (
    <CommonModal
      modalRef={modalRef}
      contentElement={key && <MarkdownText markdownText={t(key, { entryAmount: entryAmount || '0.1' })} />}
    />
  );
}
