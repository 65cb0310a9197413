/*
 * Holds the Traditional Chinese texts for viewing, sorting, hiding and sending NFTs, including the
 * messages for a piece that has left the address or can't be sent.
 */
import type { nft as english } from '../en/nft';

/**
 * `nft_des_floorPrice` has ETH written into the text, so `%{price}` must be an amount in ETH. The
 * sort texts spell out what the direction means for each field: `desc` is highest first for a
 * price, but newest first for `acquiredAt`.
 */
export const nft: Record<keyof typeof english, string> = {
  nftManage_title: 'NFT',
  aboutNft_title: '關於 NFT',
  aboutNft_des:
    'NFT 是區塊鏈上屬於某人的一件收藏：一張圖片、一張票券、一個名稱。App 會顯示 Ethereum 上的 NFT。',
  nft_empty_title: '還沒有 NFT',
  nft_empty_des: '轉入你 Ethereum 地址的收藏會顯示在這裡。',
  nft_gone_title: '這件收藏已不在這裡',
  nft_gone_des: '它已經轉出，或屬於你的另一個地址。',
  nft_des_floorPrice: '%{price} ETH 起',
  nft_btn_hide: '隱藏 %{name}',
  nft_btn_show: '顯示 %{name}',
  nft_des_cannotSend: 'App 目前還不能轉出這種 NFT。',
  nft_label_amount: '數量（共 %{count} 件）',
  nft_error_wholeAmount: '請輸入整數。',
  nft_error_notEnough: '你沒有這麼多。',
  btn_back: '返回',
  selectSorting_title: '排序方式',
  ct_0_title_fieldContractAddr: '合約',
  cmm_blockChain: '網路',
  cmm_send: '轉出',
  cmm_sendNft: '轉出 NFT',
  nftDetail_title_nftStandard: '標準',
  nftCollections_sort_floorPrice_desc: '價格由高到低',
  nftCollections_sort_floorPrice_asc: '價格由低到高',
  nftCollections_sort_acquiredAt_desc: '由新到舊',
};
