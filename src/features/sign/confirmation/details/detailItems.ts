/** The labelled rows of a request: sender, recipient, contract and so on. */
import { findChain } from '@/chains/chains';
import { EthDataType } from '@/chains/ethereum/evmRawData';
import { findCoinFacts } from '@/chains/wallet/coinFacts';
import { CardDisplayType, isApproveUiDisplayType, UiDisplayType } from '@/chains/wallet/kinds';
import type { RawData } from '@/chains/wallet/rawData';
import { TypeName } from '@/chains/wallet/typeName';
import type { Wallet } from '@/chains/wallet/wallet';
import { getMainCoin, getTokenType, isEvm, isSuiCoinType, isToken } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import { CoinUtils } from '@/services/coins/coinUtils';
import { TokenUtils } from '@/services/coins/tokenUtils';
import type { UiDetailItem } from '@/ui/detail/detailItem';
import { i18n } from '@/ui/i18n/i18n';
import type { TextKey } from '@/ui/i18n/translations';
import { useStakeValidatorName } from './validatorName';

/** Addresses may come from apps, so they must not be able to change the link to another site or page. */
const linkTo = (explorer: string | undefined, content: string): string | undefined =>
  explorer?.startsWith('https://')
    ? explorer + encodeURIComponent(content).replaceAll('%3A', ':')
    : undefined;

/**
 * Who gets something or may take it, what else others have named, and what the wallet knows itself. The last one is folded:
 * all else is on the screens of cards, too, and people compare it.
 */
export type DetailPlace = 'recipient' | 'named' | 'known';

export interface RequestDetail extends UiDetailItem {
  place: DetailPlace;
}

const addressRow =
  (titleKey: TextKey, place: DetailPlace) =>
  (address: string, explorer?: string, label?: string): RequestDetail => ({
    title: i18n.t(titleKey),
    place,
    content: address,
    // Networks that people add have no explorer, but their addresses are compared all the same.
    isAddress: true,
    url: linkTo(explorer, address),
    label,
  });

const textRow =
  (titleKey: TextKey, place: DetailPlace) =>
  (content: string): RequestDetail => ({ title: i18n.t(titleKey), place, content });

export const DetailItemMapper = {
  mapFromAddressItem: addressRow('tx_label_sendFrom', 'known'),
  mapToAddressItem: addressRow('sk_1_con_des_sendTo', 'recipient'),
  mapSmartContractItem: addressRow('label_contract_address', 'named'),
  mapSpenderAddressItem: addressRow('txConfirmation_label_spenderAddress', 'recipient'),
  mapIssuerAddressItem: addressRow('tx_con_des_issuerAddress', 'recipient'),
  mapReceiveAddressItem: addressRow('tx_label_receiveAddress', 'recipient'),
  mapMessageItem: textRow('ma_1_con_des_message', 'recipient'),
  mapTxTypeItem: textRow('sk_1_con_title_txType', 'known'),
  mapNoteItem: textRow('sk_1_con_des_txNote', 'named'),
  mapMemoOrTagItem: (content: string, isTag: boolean): RequestDetail =>
    textRow(isTag ? 'Tag' : 'Memo', 'recipient')(content),
  mapMemoItem: textRow('Memo', 'recipient'),
  /** Cardano's pools have no address that an explorer could show. */
  mapValidatorItem: (coinType: CoinType, address: string, explorer?: string, name?: string): RequestDetail =>
    addressRow('tx_label_stakingPool', 'named')(
      address,
      coinType === CoinType.ADA ? undefined : explorer,
      name,
    ),
};

/** The contract of a request, as shown. Empty if there is none. */
export function useSmartContractAddress(coinType: CoinType, { toAddress, dataType }: RawData): string {
  if (coinType === CoinType.BTC_OMNI) return '';
  if (isSuiCoinType(coinType)) return TokenUtils.mapSuiCoinType(coinType);
  if (isEvm(coinType) && (isToken(coinType) || dataType === EthDataType.SmartContract)) return toAddress;
  return isToken(coinType) ? TokenUtils.getTokenAddress(coinType) : '';
}

export interface DetailRequest {
  coinType: CoinType;
  wallet: Wallet;
  rawData: RawData;
  from: { address: string; label?: string };
  /** The user's name for the recipient. */
  toLabel?: string;
  note?: string;
}

type BuildRows = (request: DetailRequest & { explorer: string; mainCoin: CoinType }) => RequestDetail[];

const { mapFromAddressItem, mapToAddressItem, mapSmartContractItem } = DetailItemMapper;

const noteRows = (note?: string) => (note ? [DetailItemMapper.mapNoteItem(note)] : []);

/** The memos or the tag of a payment. */
export function getMemoItems(wallet: Wallet, rawData: RawData): RequestDetail[] {
  const { memoOrTag } = rawData;
  const own = memoOrTag === undefined || memoOrTag === '' ? undefined : String(memoOrTag);
  return [
    ...(own ? [DetailItemMapper.mapMemoOrTagItem(own, !!findChain(wallet.getMainCoinType())?.isTag)] : []),
    // Chains without their own text for memos return the same memo again.
    ...wallet
      .getDisplayMemos(rawData)
      .filter(memo => memo !== own)
      .map(DetailItemMapper.mapMemoItem),
  ];
}

/** The contract of a token. Everybody can make another one of the same name, so only that of a token in use is folded. */
const tokenRow = ({ coinType, wallet, rawData }: DetailRequest, explorer?: string): RequestDetail => {
  const contract = useSmartContractAddress(coinType, rawData);
  const called = isEvm(coinType) ? getTokenType(getMainCoin(coinType), contract) : coinType;
  const row = mapSmartContractItem(wallet.toCopied(contract), explorer);
  return findCoinFacts(called, wallet.cardId) ? { ...row, place: 'known' } : row;
};

const approvalRows: BuildRows = request => {
  const { wallet, rawData, from, note, explorer } = request;
  const spender = wallet.toCopied(wallet.getTokenApproveSpenderAddress(rawData));
  // Vaults also take their own shares, and are listed with the coin that was lent.
  const name = useStakeValidatorName(rawData.coinType, spender);
  return [
    mapFromAddressItem(from.address, explorer, from.label),
    tokenRow(request, explorer),
    DetailItemMapper.mapSpenderAddressItem(spender, explorer, name),
    ...noteRows(note),
  ];
};

/** Who gets something with the signature. */
const typedDataRows: BuildRows = ({ wallet, rawData, from, toLabel, note, explorer }) => {
  const recipient = wallet.toCopied(wallet.getTokenTransferToAddress(rawData));
  const spender = wallet.toCopied(wallet.getTokenApproveSpenderAddress(rawData));
  return [
    mapFromAddressItem(from.address, explorer, from.label),
    ...(recipient ? [mapToAddressItem(recipient, explorer, toLabel)] : []),
    ...(spender ? [DetailItemMapper.mapSpenderAddressItem(spender, explorer)] : []),
    ...noteRows(note),
  ];
};

const tokenTransferRows: BuildRows = request => {
  const { wallet, rawData, from, toLabel, note, explorer, mainCoin } = request;
  return [
    mapFromAddressItem(from.address, explorer, from.label),
    tokenRow(request, CoinUtils.getExploreTokenContractAddressUrlByCoinType(mainCoin)),
    mapToAddressItem(wallet.toCopied(wallet.getTokenTransferToAddress(rawData)), explorer, toLabel),
    ...getMemoItems(wallet, rawData),
    ...noteRows(note),
  ];
};

/** On some chains, a call has several programs or none. */
const smartContractRows: BuildRows = ({ coinType, wallet, rawData, from, note, explorer }) => {
  const contract = useSmartContractAddress(coinType, rawData);
  const name = useStakeValidatorName(coinType, contract);
  return [
    DetailItemMapper.mapTxTypeItem(TypeName.SMART),
    mapFromAddressItem(from.address, explorer, from.label),
    ...(contract ? [mapSmartContractItem(wallet.toCopied(contract), explorer, name)] : []),
    ...noteRows(note),
  ];
};

const trustLineRows: BuildRows = ({ rawData, from, note, explorer }) => [
  mapFromAddressItem(from.address, explorer, from.label),
  DetailItemMapper.mapIssuerAddressItem(rawData.toAddress, explorer),
  ...noteRows(note),
];

/** Stakes and votes have no recipient: they go to validators, or stay with the sender. */
const stakingRows: BuildRows = ({ mainCoin, wallet, rawData, from, note, explorer }) => [
  mapFromAddressItem(from.address, explorer, from.label),
  ...wallet
    .findValidators(rawData)
    .map(address =>
      DetailItemMapper.mapValidatorItem(
        mainCoin,
        address,
        explorer,
        useStakeValidatorName(mainCoin, address),
      ),
    ),
  ...noteRows(note),
];

/** A signed text goes to nobody, nor does a published key, though its request names whom the next one will pay. */
const senderRows: BuildRows = ({ from, note, explorer }) => [
  mapFromAddressItem(from.address, explorer, from.label),
  ...noteRows(note),
];

const defaultRows: BuildRows = request => {
  const { wallet, rawData, from, toLabel, note, explorer } = request;
  return [
    mapFromAddressItem(from.address, explorer, from.label),
    mapToAddressItem(wallet.toCopied(rawData.toAddress), explorer, toLabel),
    ...getMemoItems(wallet, rawData),
    ...noteRows(note),
  ];
};

/** The first matching rule decides which rows a request has. */
const ROW_SETS: [(ui: UiDisplayType, card: CardDisplayType, request: DetailRequest) => boolean, BuildRows][] =
  [
    [isApproveUiDisplayType, approvalRows],
    [ui => ui === UiDisplayType.Message, senderRows],
    [ui => ui === UiDisplayType.TypedData, typedDataRows],
    [(_ui, _card, { wallet, rawData }) => !!wallet.getTokenTransferToAddress(rawData), tokenTransferRows],
    [(_ui, card) => card === CardDisplayType.TrustSet, trustLineRows],
    [(_ui, card) => card === CardDisplayType.Smart, smartContractRows],
    [(_ui, card) => card === CardDisplayType.Reveal, senderRows],
    [ui => ui !== UiDisplayType.Transfer, stakingRows],
  ];

export function getDetailItems(request: DetailRequest): RequestDetail[] {
  const { wallet, rawData } = request;
  const ui = wallet.getUiDisplayType(rawData);
  const card = wallet.getCardDisplayType(rawData);
  const mainCoin = getMainCoin(request.coinType);
  const buildRows = ROW_SETS.find(([fits]) => fits(ui, card, request))?.[1] ?? defaultRows;
  return buildRows({ ...request, mainCoin, explorer: CoinUtils.getExploreAddressUrlByCoinType(mainCoin) });
}
