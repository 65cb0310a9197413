/*
 * Provides the Japanese wording for browsing, hiding, sorting and sending NFTs, from the empty
 * gallery to the ownership errors that stop a transfer.
 */
import type { nft as english } from '../en/nft';

/**
 * nft_des_floorPrice has ETH written into the text, so the price goes in without a unit: 0.5 gives
 * "0.5 ETHから". The two ownership errors are not interchangeable. nft_error_notYours says the
 * network does not confirm the user as owner, while nft_error_notChecked says the network could
 * not be asked and suggests trying again. Amounts are described as whole numbers up to the count
 * held.
 */
export const nft: Record<keyof typeof english, string> = {
  nftManage_title: 'NFT',
  aboutNft_title: 'NFTについて',
  aboutNft_des:
    'NFTは、画像、チケット、名前など、ブロックチェーン上で誰かが所有するものです。このアプリでは、EthereumのNFTを表示します。',
  nft_empty_title: 'NFTはまだありません',
  nft_empty_des: 'Ethereumアドレスに届いたNFTが、ここに表示されます。',
  nft_gone_title: 'このNFTは、もうここにありません',
  nft_gone_des: '送付済みか、ご自身の別のアドレスにあります。',
  nft_des_floorPrice: '%{price} ETHから',
  nft_btn_play: '再生',
  nft_btn_hide: '%{name}を非表示',
  nft_btn_show: '%{name}を表示',
  nft_des_cannotSend: 'この種類のNFTは、まだアプリから送れません。',
  nft_label_amount: '送る個数（保有数%{count}）',
  nft_error_wholeAmount: '整数で入力してください。',
  nft_error_notEnough: '保有数を超えています。',
  nft_error_notYours: 'ネットワーク上ではこのNFTの所有者として確認できないため、送れません。',
  nft_error_notChecked:
    'このNFTの所有者をネットワークに確認できませんでした。少し待ってからもう一度お試しください。',
  btn_back: '戻る',
  selectSorting_title: '並べ替え',
  ct_0_title_fieldContractAddr: 'コントラクト',
  cmm_blockChain: 'ネットワーク',
  cmm_send: '送る',
  cmm_sendNft: 'NFTを送る',
  nftDetail_title_nftStandard: '規格',
  nftCollections_sort_floorPrice_desc: '価格の高い順',
  nftCollections_sort_floorPrice_asc: '価格の安い順',
  nftCollections_sort_acquiredAt_desc: '新しい順',
};
