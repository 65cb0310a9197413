/*
 * Provides the Russian texts for viewing, sorting, hiding and sending NFTs held on Ethereum,
 * including the cases where there are none or where one has left the address.
 */
import type { nft as english } from '../en/nft';

/**
 * For an NFT held in several copies, nft_label_amount asks how many of %{count} to send, so 5
 * reads «Сколько из 5»; the two errors below it answer an entry that isn't a whole number and one
 * above what the user holds. The sort labels say what comes first rather than naming a direction:
 * descending floor price becomes «Сначала дорогие», and descending acquisition date «Сначала
 * новые».
 */
export const nft: Record<keyof typeof english, string> = {
  nftManage_title: 'NFT',
  aboutNft_title: 'Об NFT',
  aboutNft_des:
    'NFT — это вещь, у которой есть владелец в блокчейне: картинка, билет, имя. Приложение показывает те, что есть в сети Ethereum.',
  nft_empty_title: 'NFT пока нет',
  nft_empty_des: 'Здесь появятся NFT, которые придут на ваш адрес Ethereum.',
  nft_gone_title: 'Этого NFT здесь больше нет',
  nft_gone_des: 'Его отправили, или он на другом вашем адресе.',
  nft_des_floorPrice: 'От %{price} ETH',
  nft_btn_hide: 'Скрыть %{name}',
  nft_btn_show: 'Показать %{name}',
  nft_des_cannotSend: 'Отправлять такие NFT приложение пока не умеет.',
  nft_label_amount: 'Сколько из %{count}',
  nft_error_wholeAmount: 'Введите целое число.',
  nft_error_notEnough: 'У вас меньше.',
  btn_back: 'Назад',
  selectSorting_title: 'Сортировка',
  ct_0_title_fieldContractAddr: 'Контракт',
  cmm_blockChain: 'Сеть',
  cmm_send: 'Отправить',
  cmm_sendNft: 'Отправить NFT',
  nftDetail_title_nftStandard: 'Стандарт',
  nftCollections_sort_floorPrice_desc: 'Сначала дорогие',
  nftCollections_sort_floorPrice_asc: 'Сначала дешёвые',
  nftCollections_sort_acquiredAt_desc: 'Сначала новые',
};
