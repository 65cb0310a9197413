/** The backend may send wrong decimals for a new token. The contract on a real node has the correct ones. */
import { Interface } from 'ethers';
import { TOKEN_CODE } from 'simulators/services/nodes/tokenCode';
import { startTestServices } from 'simulators/services/testing';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { chainAccess } from '@/app/start/chainAccess';
import { getEthersProvider } from '@/chains/ethereum/provider';
import { getTokenType } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import { newTestWallet } from '@/database/testing';
import { getWalletRepository } from '@/database/wallets/walletRepository';
import { useRecoverWalletsUseCase } from '@/features/coinRecovery/useRecoverWalletsUseCase';
import { prepareDatabase } from '@/platform/database';
import { provideChainAccess } from '@/services/nodes/chainAccess';
import { findToken } from './useTokenInfo';

const PHONE = 'SW1';
/**
 * The capital C matters: the test finds the stored token only if its address was turned into lower
 * case on the way.
 */
const CONTRACT = '0x00000000000000000000000000000000000000C7';
const NODE_ACCOUNT = '0xf39fd6e51aad88f6f4ce6ab8827279cfffb92266';

/**
 * A replacement for the text of the backend's replies, or undefined to leave them as they are.
 */
let lie: [truth: RegExp, told: string] | undefined;
let services: Awaited<ReturnType<typeof startTestServices>>;

beforeAll(async () => {
  // The variable is read anew for each reply, so the test can switch the lie on and off without
  // restarting the services.
  services = await startTestServices((_, reply) => ({
    ...reply,
    body: lie && reply.body ? JSON.parse(JSON.stringify(reply.body).replace(...lie)) : reply.body,
  }));
  provideChainAccess(chainAccess);
  await prepareDatabase();
  getWalletRepository().createWallets(PHONE, [newTestWallet(CoinType.ETH, [NODE_ACCOUNT])]);
  const node = getEthersProvider(CoinType.ETH);
  const describe = new Interface(['function describe(string, string, uint8)']);
  // This puts the code at a fixed address without a deployment, so no constructor runs. The name,
  // symbol and decimals are therefore set by the transaction below.
  await node.send('anvil_setCode', [CONTRACT, TOKEN_CODE]);
  const data = describe.encodeFunctionData('describe', ['Guard', 'GRD', 18]);
  // The synchronous variant answers with the receipt, so the contract is described before the test
  // starts.
  await node.send('eth_sendTransactionSync', [{ from: NODE_ACCOUNT, to: CONTRACT, data }]);
});
afterAll(() => services.close());

test('a custom token gets the decimals of its contract, or isn’t added', async () => {
  const { recoverWallets } = useRecoverWalletsUseCase();
  const add = async () => {
    const token = await findToken(CoinType.ETH, CONTRACT);
    await recoverWallets(PHONE, [token.coinType], { [token.coinType]: token });
  };
  // Searches with the lower-case address, as findToken builds the coin types of EVM tokens that
  // way.
  const find = () =>
    getWalletRepository().findOneByFilter({
      cardId: PHONE,
      coinType: getTokenType(CoinType.ETH, CONTRACT.toLowerCase()),
    });
  // The backend now claims 20 decimals while the contract says 18. Adding must fail and must not
  // leave a wallet entry behind.
  lie = [/"decimals":18/, '"decimals":20'];
  await expect(add()).rejects.toThrow('has 18 decimals, and not 20');
  expect(find()).toBeUndefined();
  // With honest replies the same steps succeed, which shows that the rejection came from the
  // decimals alone.
  lie = undefined;
  await add();
  expect(find()).toMatchObject({ decimals: 18, symbol: 'GRD' });
});
