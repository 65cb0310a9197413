/** Reads the real Ethereum node, and opens phones whose wallets have a balance there. */
import { HDNodeWallet, parseEther, parseUnits, Transaction } from 'ethers';
import type { Request, Route } from 'playwright-core';
import { inject } from 'vitest';
import { getTokenAddress } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import { openPhone, type Phone } from './phone';
import { restoreWallet } from './softwareWallet';

export const USDT = getTokenAddress(CoinType.ETH_USDT);

/** Every test uses its own addresses, because all share one node. */
export const newAddress = (): string => HDNodeWallet.createRandom().address;

export const askNode = <T>(phone: Phone, method: string, ...params: unknown[]): Promise<T> =>
  askNodeOf(1, phone, method, ...params);

export async function askNodeOf<T>(
  chainId: number,
  { services }: Phone,
  method: string,
  ...params: unknown[]
): Promise<T> {
  const reply = await fetch(`${services.url}/proxy/web3/${chainId}/submission`, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json', 'mrv-client': 'quendalion', 'x-app-version': '1' },
    body: JSON.stringify({ jsonrpc: '2.0', id: 1, method, params }),
  });
  return ((await reply.json()) as { result: T }).result;
}

/** The coin of another EVM chain. */
export const etherOf = async (phone: Phone, address: string, chainId = 1): Promise<bigint> =>
  BigInt(await askNodeOf<string>(chainId, phone, 'eth_getBalance', address, 'latest'));

export async function usdtOf(phone: Phone, address: string): Promise<bigint> {
  const data = `0x70a08231${address.slice(2).toLowerCase().padStart(64, '0')}`;
  return BigInt(await askNode<string>(phone, 'eth_call', { to: USDT, data }, 'latest'));
}

/** Sends a payment from somebody else on the real chain, or on another one. */
export async function payFromOutside(
  phone: Phone,
  to: string,
  ether: string,
  { chain, chainId } = { chain: 'ETH', chainId: 1 },
  payer = HDNodeWallet.createRandom(),
): Promise<void> {
  await phone.services.fund({ chain, address: payer.address, amount: String(Number(ether) + 1) });
  const signed = await payer.signTransaction({
    to,
    value: parseEther(ether),
    chainId,
    nonce: 0,
    gasLimit: 21_000,
    maxFeePerGas: parseUnits('200', 'gwei'),
    maxPriorityFeePerGas: parseUnits('1', 'gwei'),
  });
  await askNodeOf(chainId, phone, 'eth_sendRawTransaction', signed);
}

export interface FundedPhone extends Phone {
  address: string;
  phrase: string;
}

/** Opens the home screen of a new software wallet. */
export async function openFundedWallet(ether: string, usdt?: string): Promise<FundedPhone> {
  const { address, mnemonic } = HDNodeWallet.createRandom();
  const phone = await openPhone(inject('appUrl'));
  await phone.services.fund({ chain: 'ETH', address, amount: ether });
  if (usdt) await phone.services.fund({ chain: 'ETH', tokenId: USDT, address, amount: usdt });
  await restoreWallet(phone.page, mnemonic?.phrase);
  await phone.page.getByTestId('wallet_send_btn').waitFor();
  return { ...phone, address, phrase: mnemonic?.phrase ?? '' };
}

/** The node takes the next transaction, and puts it into a block only when the returned function is called. */
export async function delayBlock({ page, services }: Phone): Promise<() => Promise<unknown>> {
  const url = `${services.url}/proxy/web3/1/submission`;
  const sent = new Promise<Request>(resolve => {
    const hold = async (route: Route) => {
      const request = route.request();
      const { id, method, params } = request.postDataJSON();
      if (method !== 'eth_sendRawTransaction') return route.fallback();
      await route.fulfill({ json: { jsonrpc: '2.0', id, result: Transaction.from(params[0]).hash } });
      await page.unroute(url, hold);
      resolve(request);
    };
    void page.route(url, hold);
  });
  return async () => page.request.fetch(await sent);
}
