/*
 * Holds the Turkish text for browsing, sorting, hiding and sending NFTs, including the answers to
 * an amount that cannot be sent.
 */
import type { nft as english } from '../en/nft';

/**
 * In nft_label_amount the count is what the user owns, so 3 reads "Kaç tane? (Sizde 3 var)", and
 * nft_error_notEnough is worded for an entry above it. nft_des_floorPrice has ETH written into the
 * text, so the price passed in must already be in ETH.
 */
export const nft: Record<keyof typeof english, string> = {
  nftManage_title: 'NFT’ler',
  aboutNft_title: 'NFT’ler hakkında',
  aboutNft_des:
    'NFT, blokzincirde birinin sahip olduğu tek bir parçadır: bir resim, bir bilet, bir ad. Uygulama, Ethereum’daki NFT’leri gösterir.',
  nft_empty_title: 'Henüz NFT yok',
  nft_empty_des: 'Ethereum adresinize gönderilen NFT’ler burada görünür.',
  nft_gone_title: 'Bu NFT artık burada değil',
  nft_gone_des: 'Gönderilmiş ya da başka bir adresinize ait.',
  nft_des_floorPrice: 'En düşük %{price} ETH',
  nft_btn_hide: 'Gizle: %{name}',
  nft_btn_show: 'Göster: %{name}',
  nft_des_cannotSend: 'Uygulama bu tür NFT’leri henüz gönderemiyor.',
  nft_label_amount: 'Kaç tane? (Sizde %{count} var)',
  nft_error_wholeAmount: 'Tam sayı girin.',
  nft_error_notEnough: 'Sizde daha az var.',
  btn_back: 'Geri',
  selectSorting_title: 'Sıralama',
  ct_0_title_fieldContractAddr: 'Sözleşme',
  cmm_blockChain: 'Ağ',
  cmm_send: 'Gönder',
  cmm_sendNft: 'NFT gönder',
  nftDetail_title_nftStandard: 'Standart',
  nftCollections_sort_floorPrice_desc: 'Önce en yüksek fiyat',
  nftCollections_sort_floorPrice_asc: 'Önce en düşük fiyat',
  nftCollections_sort_acquiredAt_desc: 'Önce en yeni',
};
