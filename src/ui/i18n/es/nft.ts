/*
 * Holds the Spanish texts for browsing, hiding, sorting and sending NFTs. An empty gallery has
 * separate wordings for owning none, having hidden them all, and looking at one address out of
 * several, because the user's next step differs in each case.
 */
import type { nft as english } from '../en/nft';

/**
 * The %{manage} placeholder sits inside quotation marks because it stands for the name of a
 * control the user should look for. In nft_des_floorPrice the unit ETH is fixed text, so the price
 * must arrive as a bare number: 2 gives “Desde 2 ETH”. nft_error_notYours reports that the network
 * denied ownership, while nft_error_notChecked reports that it could not be asked, so only the
 * latter invites a retry.
 */
export const nft: Record<keyof typeof english, string> = {
  nftManage_title: 'NFT',
  aboutNft_title: 'Sobre los NFT',
  aboutNft_des:
    'Un NFT es una pieza que pertenece a alguien en una cadena de bloques: una imagen, una entrada, un nombre. La app solo muestra los de Ethereum. Los que tengas en Polygon, Base o Solana están a salvo.',
  nft_empty_title: 'Aún no hay NFT',
  nft_empty_des: 'Aquí solo se ven NFT de Ethereum. Los de Polygon, Base o Solana están a salvo.',
  nft_hidden_title: 'Todos tus NFT están ocultos',
  nft_hidden_des: 'Con “%{manage}” vuelves a mostrarlos.',
  nft_empty_desAddress:
    'Aquí solo se ven NFT de Ethereum, ahora los de %{address}. Con “%{manage}” eliges otra de tus direcciones.',
  nft_gone_title: 'Esta pieza ya no está aquí',
  nft_gone_des: 'Se envió, o pertenece a otra de tus direcciones.',
  nft_des_floorPrice: 'Desde %{price} ETH',
  nft_btn_play: 'Reproducir',
  nft_btn_hide: 'Ocultar %{name}',
  nft_btn_show: 'Mostrar %{name}',
  nft_des_cannotSend: 'La app aún no puede enviar este tipo de NFT.',
  nft_label_amount: 'Cuántos de %{count}',
  nft_error_wholeAmount: 'Escribe un número entero.',
  nft_error_notEnough: 'Tienes menos.',
  nft_error_notYours: 'La red no reconoce esta pieza como tuya, así que no se puede enviar.',
  nft_error_notChecked:
    'No se pudo consultar a la red de quién es esta pieza. Inténtalo de nuevo en un momento.',
  btn_back: 'Atrás',
  selectSorting_title: 'Ordenar por',
  ct_0_title_fieldContractAddr: 'Contrato',
  cmm_blockChain: 'Red',
  cmm_send: 'Enviar',
  cmm_sendNft: 'Enviar un NFT',
  nftDetail_title_nftStandard: 'Estándar',
  nftCollections_sort_floorPrice_desc: 'Primero el más caro',
  nftCollections_sort_floorPrice_asc: 'Primero el más barato',
  nftCollections_sort_acquiredAt_desc: 'Primero el más nuevo',
};
