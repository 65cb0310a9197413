/*
 * Words the NFT pages: the collection, its sorting, the details of a piece and sending it.
 */
import type { nft as english } from '../en/nft';

/**
 * The price comes before the word for "from", so price 0.5 reads as 0.5 ETH 起. The amount field
 * names how many there are, since only whole numbers up to that count are accepted.
 */
export const nft: Record<keyof typeof english, string> = {
  nftManage_title: 'NFT',
  aboutNft_title: '关于 NFT',
  aboutNft_des:
    'NFT 是在区块链上归某人所有的藏品：一张图片、一张门票、一个名称。此应用显示 Ethereum 上的 NFT。',
  nft_empty_title: '还没有 NFT',
  nft_empty_des: '转到你 Ethereum 地址的藏品会显示在这里。',
  nft_gone_title: '此藏品已不在这里',
  nft_gone_des: '它已被转出，或属于你的另一个地址。',
  nft_des_floorPrice: '%{price} ETH 起',
  nft_btn_hide: '隐藏 %{name}',
  nft_btn_show: '显示 %{name}',
  nft_des_cannotSend: '应用尚不能转出这种 NFT。',
  nft_label_amount: '数量（共 %{count} 个）',
  nft_error_wholeAmount: '请输入整数。',
  nft_error_notEnough: '你没有这么多。',
  btn_back: '返回',
  selectSorting_title: '排序方式',
  ct_0_title_fieldContractAddr: '合约',
  cmm_blockChain: '网络',
  cmm_send: '转出',
  cmm_sendNft: '转出 NFT',
  nftDetail_title_nftStandard: '标准',
  nftCollections_sort_floorPrice_desc: '价格从高到低',
  nftCollections_sort_floorPrice_asc: '价格从低到高',
  nftCollections_sort_acquiredAt_desc: '最新优先',
};
