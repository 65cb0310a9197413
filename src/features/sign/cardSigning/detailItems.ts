import { findChain } from '@/chains/chains';
import { CardDisplayType } from '@/chains/wallet/kinds';
import type { RawData } from '@/chains/wallet/rawData';
import type { Wallet } from '@/chains/wallet/wallet';
import { getMainCoin, isEvm } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import { i18n } from '@/ui/i18n/i18n';
import type { TextKey } from '@/ui/i18n/translations';
import { toShownFee } from '@/ui/numbers/shownAmount';
import { isSignature } from './cardTexts.table';

export interface DetailItem {
  title: string;
  content: string;
  isAddress?: boolean;
}

interface Request {
  coinType: CoinType;
  wallet: Wallet;
  /** The coin's name as shown on the screen. */
  coinText: string;
  cardDisplayType?: CardDisplayType;
  rawData: RawData;
}

const { CoinSymbol, TokenSymbol, Smart, Reveal, TrustSet } = CardDisplayType;

/**
 * The amount of a request as the card shows it, and the name of its coin. Of a contract call, that is what the call itself
 * sends: what the contract moves, or gives back, isn't on the card’s screen.
 */
export async function readAmountOnCard(coinType: CoinType, wallet: Wallet, rawData: RawData) {
  const coin = rawData.tokenInfo?.symbol || (await wallet.getSymbol(coinType));
  const isCall = wallet.getCardDisplayType(rawData) === CardDisplayType.Smart;
  return isCall && isEvm(coinType)
    ? { coin, amount: rawData.amount, symbol: await wallet.getSymbol(getMainCoin(coinType)) }
    : { coin, amount: await wallet.getDisplayAmount(rawData, coinType), symbol: coin };
}

/** The details that the user compares with the card's screen. */
export function getDetailItems({
  coinType,
  wallet,
  coinText,
  cardDisplayType,
  rawData,
}: Request): DetailItem[] {
  if (!cardDisplayType) return [];
  const { memoOrTag, fee } = rawData;
  const asOnCard = (address: string) => wallet.toCopied(address);
  const fromAddress = asOnCard(rawData.fromAddress);
  const toAddress = asOnCard(rawData.toAddress);
  const row = (titleKey: TextKey, content: string): DetailItem => ({ title: i18n.t(titleKey), content });
  const addressRow = (titleKey: TextKey, address: string): DetailItem => ({
    ...row(titleKey, address),
    isAddress: true,
  });
  const feeText = `${toShownFee(fee?.amount || '0')} ${fee?.symbol ?? ''}`.trim();
  const feeRow = row('fee', feeText);
  const typeRow = row('sk_1_con_title_txType', cardDisplayType);
  const fromRow = addressRow('ma_1_con_des_yourAddress', fromAddress);

  if ([CoinSymbol, TokenSymbol, Smart].includes(cardDisplayType)) {
    const tokenRecipient =
      cardDisplayType === TokenSymbol && asOnCard(wallet.getTokenTransferToAddress(rawData));
    // Only contract calls name the recipient elsewhere.
    const recipient = tokenRecipient || toAddress;
    const spender = cardDisplayType === Smart ? wallet.getTokenApproveSpenderAddress(rawData) : '';
    const accountOnCard = wallet.findAccountOnCard(rawData);
    const change = wallet.findChangeOnCard(rawData);
    const isSolanaCall = cardDisplayType === Smart && coinType === CoinType.SOL;
    return [
      row('sk_coin', coinText),
      // Payments that were built by a service contain no readable recipient.
      ...(recipient ? [addressRow('sk_1_con_des_sendTo', recipient)] : []),
      ...(spender ? [addressRow('txConfirmation_label_spenderAddress', asOnCard(spender))] : []),
      ...(accountOnCard ? [addressRow('sk_con_onCard', accountOnCard)] : []),
      ...(change
        ? [
            row('sk_con_change', `${change.amount} ${coinText}`),
            addressRow('sk_con_changeTo', change.address),
          ]
        : []),
      ...(isSolanaCall ? [] : [feeRow]),
      ...(memoOrTag ? [row(findChain(coinType)?.isTag ? 'Tag' : 'Memo', String(memoOrTag))] : []),
    ];
  }
  if (isSignature(cardDisplayType)) return [typeRow, fromRow];
  if (cardDisplayType === Reveal || cardDisplayType === TrustSet) return [typeRow, feeRow, fromRow];
  return [
    typeRow,
    feeRow,
    ...(fromAddress ? [fromRow] : []),
    ...(toAddress ? [addressRow('sk_1_con_des_sendTo', toAddress)] : []),
  ];
}
