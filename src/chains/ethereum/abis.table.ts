/** The parts of the standard contract interfaces that are read or written here. */

export const ERC20_ABI = [
  'function name() view returns (string)',
  'function symbol() view returns (string)',
  'function decimals() view returns (uint8)',
  'function balanceOf(address owner) view returns (uint256)',
  'function allowance(address owner, address spender) view returns (uint256)',
  'function transfer(address to, uint256 tokens) returns (bool)',
  'function transferFrom(address from, address to, uint256 tokens) returns (bool)',
  'function approve(address spender, uint256 value) returns (bool)',
  'function increaseAllowance(address spender, uint256 value) returns (bool)',
];

/** Tokens from before the standard answer their symbol in 32 bytes. */
export const ERC20_BYTES_ABI = ['function symbol() view returns (bytes32)'];

export const ERC721_ABI = [
  'function safeTransferFrom(address from, address to, uint256 tokenId)',
  'function safeTransferFrom(address from, address to, uint256 tokenId, bytes data)',
  'function transferFrom(address from, address to, uint256 tokenId)',
  'function approve(address to, uint256 tokenId)',
  'function setApprovalForAll(address operator, bool approved)',
];

export const ERC1155_ABI = [
  'function safeTransferFrom(address from, address to, uint256 id, uint256 amount, bytes data)',
  'function safeBatchTransferFrom(address from, address to, uint256[] ids, uint256[] amounts, bytes data)',
  'function setApprovalForAll(address operator, bool approved)',
];

export const STAKING_ABI = [
  'function requestExit(uint256 amount)',
  'function multiClaim(address[] exitQueues, uint256[][] ticketIds, uint32[][] caskIds)',
];
