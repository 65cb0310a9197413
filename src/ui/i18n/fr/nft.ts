/*
 * French texts for browsing, hiding, sorting and sending NFTs. Empty lists get different
 * explanations depending on whether there is nothing, everything is hidden, or one particular
 * address is being looked at. The sending errors separate a bad amount from a problem with
 * ownership.
 */
import type { nft as english } from '../en/nft';

/**
 * %{manage} stands inside quotation marks because it takes the label of another control, so the
 * sentence follows that label when it changes. nft_error_notYours means the network answered and
 * named no such owner; nft_error_notChecked means it could not be asked, so only the latter
 * suggests trying again. ETH is part of nft_des_floorPrice: a price of 2 gives "Dès 2 ETH", so the
 * caller passes no unit.
 */
export const nft: Record<keyof typeof english, string> = {
  nftManage_title: 'NFT',
  aboutNft_title: 'À propos des NFT',
  aboutNft_des:
    'Un NFT est un objet que quelqu’un possède sur une blockchain : une image, un billet, un nom. L’app n’affiche que ceux d’Ethereum. Les vôtres sur Polygon, Base ou Solana sont à l’abri.',
  nft_empty_title: 'Pas encore de NFT',
  nft_empty_des: 'Seuls les NFT d’Ethereum s’affichent. Ceux de Polygon, Base ou Solana sont à l’abri.',
  nft_hidden_title: 'Tous vos NFT sont masqués',
  nft_hidden_des: '« %{manage} » les affiche de nouveau.',
  nft_empty_desAddress:
    'Seuls les NFT d’Ethereum s’affichent, ici à l’adresse %{address}. « %{manage} » permet d’en choisir une autre.',
  nft_gone_title: 'Ce NFT n’est plus ici',
  nft_gone_des: 'Il a été envoyé, ou il appartient à une autre de vos adresses.',
  nft_des_floorPrice: 'Dès %{price} ETH',
  nft_btn_play: 'Lire',
  nft_btn_hide: 'Masquer %{name}',
  nft_btn_show: 'Afficher %{name}',
  nft_des_cannotSend: 'L’app ne peut pas encore envoyer ce type de NFT.',
  nft_label_amount: 'Combien, sur %{count}',
  nft_error_wholeAmount: 'Saisissez un nombre entier.',
  nft_error_notEnough: 'Vous en avez moins.',
  nft_error_notYours:
    'Le réseau ne vous connaît pas comme propriétaire de ce NFT : il ne peut pas être envoyé.',
  nft_error_notChecked:
    'Impossible de demander au réseau à qui appartient ce NFT. Réessayez dans un instant.',
  btn_back: 'Retour',
  selectSorting_title: 'Trier par',
  ct_0_title_fieldContractAddr: 'Contrat',
  cmm_blockChain: 'Réseau',
  cmm_send: 'Envoyer',
  cmm_sendNft: 'Envoyer un NFT',
  nftDetail_title_nftStandard: 'Standard',
  nftCollections_sort_floorPrice_desc: 'Prix décroissant',
  nftCollections_sort_floorPrice_asc: 'Prix croissant',
  nftCollections_sort_acquiredAt_desc: 'Les plus récents',
};
