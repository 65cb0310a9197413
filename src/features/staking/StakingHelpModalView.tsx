/*
 * Explains the staking of a coin in a modal, with a link to further reading for the coins in the
 * table. The owner opens it through the shared ref; the text is chosen from the coin type and
 * filled with the smallest amount and the waiting days.
 */
import type { RefObject } from 'react';
import { StyleSheet } from 'react-native';
import { isToken } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import { followLink } from '@/platform/links';
import { WAITING_DAYS } from '@/services/staking/waitingDays';
import { TextButton } from '@/ui/button/TextButton';
import type { TextKey } from '@/ui/i18n/translations';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { MarkdownText } from '@/ui/markdown/MarkdownText';
import { CommonModal, type CommonModalController } from '@/ui/modal/CommonModal';

/** The explanation, and a link to the chain's own documentation. */
const HELP: Readonly<Record<CoinType, [text: TextKey, url: string]>> = {
  [CoinType.ETH]: ['staking_help_eth', 'https://ethereum.org/staking/'],
  [CoinType.TRX]: ['staking_help_trx', 'https://developers.tron.network/docs/staking-on-tron-network'],
  [CoinType.ADA]: ['staking_help_ada', 'https://cardano.org/stake-pool-delegation/'],
  [CoinType.SOL]: ['staking_help_sol', 'https://solana.com/staking'],
  [CoinType.DOT]: ['staking_help_dot', 'https://wiki.polkadot.network/learn/learn-staking/'],
  [CoinType.KSM]: ['staking_help_dot', 'https://wiki.polkadot.network/learn/learn-staking/'],
  [CoinType.XTZ]: ['staking_help_xtz', 'https://tezos.com/stake/'],
};

interface Props {
  /**
   * Opened from outside by the holder of the ref, and closed in here when the link is pressed.
   */
  modalRef: RefObject<CommonModalController | undefined>;
  coinType: CoinType;
  /**
   * If missing or empty, the text names 0.1 instead.
   */
  entryAmount?: string;
}

/** Explains how staking this coin works, and how to unstake. */
export function StakingHelpModalView({ modalRef, coinType, entryAmount }: Props) {
  const { t } = useTranslation();
  // Tokens have one common text and no link, so url is undefined for them. ETH, for example,
  // yields 'staking_help_eth' and its page. A coin type without an entry yields an empty list,
  // which leaves out both text and link instead of failing.
  const [key, url] = isToken(coinType) ? (['staking_help_token'] as const) : (HELP[coinType] ?? []);
  return (
    <CommonModal
      modalRef={modalRef}
      contentElement={
        <>
          {key && (
            <MarkdownText
              markdownText={t(key, { entryAmount: entryAmount || '0.1', days: WAITING_DAYS[coinType] })}
            />
          )}
          {url && (
            <TextButton
              textKey="sk_1_con_button_learnMore"
              style={styles.link}
              onClicked={() => {
                // The modal is closed first, so it isn't still open over the page when the user
                // comes back from the link.
                modalRef.current?.closeModal();
                followLink(url);
              }}
            />
          )}
        </>
      }
    />
  );
}

/**
 * Keeps the button as wide as its text instead of stretching it across the modal.
 */
const styles = StyleSheet.create({
  link: { alignSelf: 'flex-start' },
});
