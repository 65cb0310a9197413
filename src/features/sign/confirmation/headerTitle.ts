/*
 * Chooses the title at the top of the confirmation. A trust line gets one with its token symbol.
 * For the rest, findTitle tries an energy rental, then the vault titles, then those by card type,
 * and falls back to the presentation of the UI type. The first match wins, so the order of the
 * checks matters.
 */
import type { EvmRawData } from '@/chains/ethereum/evmRawData';
import { TRUST_LINE_LIMIT_ENABLE, type XrplRawData } from '@/chains/ripple/xrplRawData';
import { isTronifyRentalTx } from '@/chains/tron/tronRawData';
import { CardDisplayType, UiDisplayType } from '@/chains/wallet/kinds';
import { PRESENTATIONS } from '@/chains/wallet/presentation';
import type { RawData } from '@/chains/wallet/rawData';
import { i18n } from '@/ui/i18n/i18n';
import type { TextKey } from '@/ui/i18n/translations';

/** These take precedence over the other titles. */
const CARD_TITLES: Partial<Record<CardDisplayType, TextKey>> = {
  [CardDisplayType.Reveal]: 'xtzReveal_title_revealRequest',
  [CardDisplayType.Message]: 'ma_1_title_signatureRequest',
  [CardDisplayType.SignIn]: 'ma_1_title_signatureRequest',
  [CardDisplayType.TypedData]: 'ma_1_title_signatureRequest',
};

/**
 * Any limit other than the enabling one counts as disabling, a missing one too.
 */
const trustLineTitle = ({ limitAmount, tokenInfo }: Partial<XrplRawData>): string =>
  i18n.t(
    limitAmount === TRUST_LINE_LIMIT_ENABLE ? 'tx_title_xrplEnableTrustSet' : 'tx_title_xrplDisableTrustSet',
    { tokenSymbol: tokenInfo?.symbol ?? '' },
  );

/** Tokens aren't staked: they are lent through a vault. */
const VAULT_TITLES: Partial<Record<UiDisplayType, TextKey>> = {
  [UiDisplayType.Stake]: PRESENTATIONS.GauntletDeposit.title,
  [UiDisplayType.Unstake]: PRESENTATIONS.GauntletWithdraw.title,
};

function findTitle(card: CardDisplayType, ui: UiDisplayType, rawData: Partial<EvmRawData>): TextKey {
  if (isTronifyRentalTx(rawData)) return 'tx_title_rentEnergy';
  // With a token contract, a Stake is titled as a deposit. Without one, as for ETH, the lookup is
  // skipped and it remains staking.
  const vaultTitle = rawData.tokenContractAddress && VAULT_TITLES[ui];
  return vaultTitle || (CARD_TITLES[card] ?? PRESENTATIONS[ui].title);
}

/**
 * Calls no React hook, so the tests can use it outside a component. The text is in the language
 * that is current at the call.
 */
export const useHeaderItems = (card: CardDisplayType, ui: UiDisplayType, rawData: RawData): string =>
  card === CardDisplayType.TrustSet ? trustLineTitle(rawData) : i18n.t(findTitle(card, ui, rawData));
