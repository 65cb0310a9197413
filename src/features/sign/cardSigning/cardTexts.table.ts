/*
 * Holds the short label for each card display type and picks the phone's title for a request. The
 * title comes from an ordered list of tests with a text key each, read from the top, so the card's
 * type is tested before the screen's type. A request that fits no row is titled as a plain
 * confirmation. The signature test has two uses: it is a row of the list, and the detail list
 * calls it to leave out the fee.
 */
import { CardDisplayType, UiDisplayType } from '@/chains/wallet/kinds';
import type { TextKey } from '@/ui/i18n/translations';

/** The texts on the card's own screen, which has room for only a few letters. */
export const CARD_TEXTS: Readonly<Record<CardDisplayType, string>> = {
  [CardDisplayType.CoinSymbol]: 'Coin',
  [CardDisplayType.TokenSymbol]: 'Token',
  [CardDisplayType.Smart]: 'Smart',
  [CardDisplayType.Message]: 'Message',
  [CardDisplayType.SignIn]: 'Sign In',
  [CardDisplayType.TypedData]: 'EIP712',
  [CardDisplayType.Reveal]: 'Reveal',
  [CardDisplayType.Delegate]: 'Delgt',
  [CardDisplayType.Undelegate]: 'UnDel',
  [CardDisplayType.Reward]: 'Reward',
  [CardDisplayType.Stake]: 'Stake',
  [CardDisplayType.Unstake]: 'Unstake',
  [CardDisplayType.Freeze]: 'Freeze',
  [CardDisplayType.Unfreeze]: 'Unfrz',
  [CardDisplayType.Vote]: 'Vote',
  [CardDisplayType.Chill]: 'Chill',
  [CardDisplayType.Bond]: 'Bond',
  [CardDisplayType.BondExtra]: 'BondExt',
  [CardDisplayType.Unbond]: 'Unbond',
  [CardDisplayType.Nominate]: 'Nomint',
  [CardDisplayType.Orgination]: 'Orgin',
  [CardDisplayType.Register]: 'Reg',
  [CardDisplayType.Withdraw]: 'Withdr',
  [CardDisplayType.Deregister]: 'Dereg',
  [CardDisplayType.Abstain]: 'Abstain',
  [CardDisplayType.TrustSet]: 'Trust',
};

/**
 * The test gets both types, though each row looks at just one of them.
 */
type Row = [(card: CardDisplayType, ui: UiDisplayType) => boolean, TextKey];

const { Reveal, Message, TypedData, SignIn } = CardDisplayType;
const { Approve, ApproveSingleNFT, ApproveAllNFT, RevokeSingleNFT, RevokeAllNFT } = UiDisplayType;

export const isSignature = (card: CardDisplayType): boolean => [Message, TypedData, SignIn].includes(card);

/** The first matching row is the title. */
const TITLES: Row[] = [
  [card => card === Reveal, 'xtzReveal_title_revealRequest'],
  [isSignature, 'ma_1_title_signatureRequest'],
  [(_, ui) => [Approve, ApproveSingleNFT, ApproveAllNFT].includes(ui), 'ma_2_title_approvalRequest'],
  [(_, ui) => [RevokeSingleNFT, RevokeAllNFT].includes(ui), 'ma_2_title_cancelNftApprovalRequest'],
];

/**
 * A Message request whose screen type is Approve is titled as a signature request, because the
 * second row is reached before the third. If no row fits, find returns undefined and the fallback
 * key is used.
 */
export const useTitleKey = (card: CardDisplayType, ui: UiDisplayType): TextKey =>
  TITLES.find(([fits]) => fits(card, ui))?.[1] ?? 'cmm_confirm_transaction';
