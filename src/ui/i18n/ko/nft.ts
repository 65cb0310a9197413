/*
 * Supplies the Korean wording for browsing, sorting, hiding and sending NFTs, including the cases
 * where an item is gone or its kind can't be sent.
 */
import type { nft as english } from '../en/nft';

/**
 * nft_label_amount asks how many of the owned copies to send: with count as 5 it reads '5개 중 보낼
 * 개수'. The two amount errors tell a number that isn't whole from one above the owned count. The
 * floor price has ETH written into the text, so the value filled in must be in ETH.
 */
export const nft: Record<keyof typeof english, string> = {
  nftManage_title: 'NFT',
  aboutNft_title: 'NFT 안내',
  aboutNft_des:
    'NFT는 블록체인에서 누군가가 소유하는 그림, 티켓, 이름 같은 것이에요. 이 앱은 Ethereum의 NFT를 표시해요.',
  nft_empty_title: '아직 NFT가 없어요',
  nft_empty_des: '내 Ethereum 주소로 받은 NFT가 여기에 표시돼요.',
  nft_gone_title: '이 NFT는 더 이상 여기에 없어요',
  nft_gone_des: '이미 보냈거나, 내 다른 주소에 있어요.',
  nft_des_floorPrice: '최저 %{price} ETH',
  nft_btn_hide: '%{name} 숨기기',
  nft_btn_show: '%{name} 표시',
  nft_des_cannotSend: '이 종류의 NFT는 아직 앱에서 보낼 수 없어요.',
  nft_label_amount: '%{count}개 중 보낼 개수',
  nft_error_wholeAmount: '정수를 입력하세요.',
  nft_error_notEnough: '가진 개수보다 많아요.',
  btn_back: '뒤로',
  selectSorting_title: '정렬 기준',
  ct_0_title_fieldContractAddr: '컨트랙트',
  cmm_blockChain: '네트워크',
  cmm_send: '보내기',
  cmm_sendNft: 'NFT 보내기',
  nftDetail_title_nftStandard: '표준',
  nftCollections_sort_floorPrice_desc: '높은 가격순',
  nftCollections_sort_floorPrice_asc: '낮은 가격순',
  nftCollections_sort_acquiredAt_desc: '최신순',
};
