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
  'event Approval(address indexed owner, address indexed spender, uint256 value)',
];

/** Some old tokens return their symbol as bytes32. */
export const ERC20_BYTES_ABI = ['function symbol() view returns (bytes32)'];

/**
 * Two functions here share the name safeTransferFrom, so the bare name is ambiguous for ethers;
 * pick one by its full signature, such as safeTransferFrom(address,address,uint256). The argument
 * types of transferFrom and approve are the same as in ERC20_ABI, and so are their selectors. Call
 * data alone therefore can't tell whether a last argument of 5 is the piece with ID 5 or an amount
 * of 5 units. An approval by approve covers one piece, while setApprovalForAll covers all that the
 * owner has in the contract.
 */
export const ERC721_ABI = [
  'function safeTransferFrom(address from, address to, uint256 tokenId)',
  'function safeTransferFrom(address from, address to, uint256 tokenId, bytes data)',
  'function transferFrom(address from, address to, uint256 tokenId)',
  'function approve(address to, uint256 tokenId)',
  'function setApprovalForAll(address operator, bool approved)',
];

/**
 * An ID can have many copies here, hence the amount next to it. A batch pairs both lists by
 * position, so they must be equally long: IDs [7, 9] with amounts [1, 5] send one copy of 7 and
 * five of 9. There is no approval for a single ID. The signature of setApprovalForAll equals the
 * one in ERC721_ABI, so its selector doesn't reveal the standard.
 */
export const ERC1155_ABI = [
  'function safeTransferFrom(address from, address to, uint256 id, uint256 amount, bytes data)',
  'function safeBatchTransferFrom(address from, address to, uint256[] ids, uint256[] amounts, bytes data)',
  'function setApprovalForAll(address operator, bool approved)',
];

/** The staking pool for Ether. */
export const STAKING_ABI = [
  'function stake() payable',
  'function requestExit(uint256 amount)',
  'function multiClaim(address[] exitQueues, uint256[][] ticketIds, uint32[][] caskIds)',
];

/** A vault that takes one token (ERC-4626), and that token's allowance. */
export const VAULT_ABI = [
  'function approve(address spender, uint256 value) returns (bool)',
  'function deposit(uint256 assets, address receiver) returns (uint256)',
  'function withdraw(uint256 assets, address receiver, address owner) returns (uint256)',
  'function redeem(uint256 shares, address receiver, address owner) returns (uint256)',
  'function asset() view returns (address)',
  'function convertToAssets(uint256 shares) view returns (uint256)',
];

/** Sets the price of a vault's shares. */
export const PRICE_CALCULATOR_ABI = [
  'function convertUnitsToToken(address vault, address token, uint256 units) view returns (uint256)',
];

/** Accepts orders for a vault's shares; solvers fill them later. */
export const PROVISIONER_ABI = [
  'function requestDeposit(address token, uint256 tokensIn, uint256 minUnitsOut, uint256 solverTip, uint256 deadline, uint256 maxPriceAge, bool isFixedPrice)',
  'function requestRedeem(address token, uint256 unitsIn, uint256 minTokensOut, uint256 solverTip, uint256 deadline, uint256 maxPriceAge, bool isFixedPrice)',
  'function PRICE_FEE_CALCULATOR() view returns (address)',
  'function refundRequest(address token, (uint8 requestType, address user, address receiver, uint256 units, uint256 tokens, uint256 solverTip, uint256 deadline, uint256 maxPriceAge) request)',
];
