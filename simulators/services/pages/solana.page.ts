/**
 * Finds wallets by the Wallet Standard, and talks to the first one. Also tries the older way, a provider object in the
 * page.
 */
import { Transaction as OldTransaction, PublicKey, SystemProgram } from '@solana/web3.js';
import { getWallets } from '@wallet-standard/app';
import type { Wallet, WalletAccount } from '@wallet-standard/base';

type Run = (...inputs: object[]) => Promise<unknown>;

const SHOP = new PublicKey('7Np41oeYqPefeNQEHSv1UDhYrehxin3NStELsSKCT4K2');

const element = (selector: string) => document.querySelector<HTMLElement>(selector) as HTMLElement;
const say = (text: string) => {
  element('output').textContent += `${text}\n`;
};
const toHex = (bytes: Uint8Array) => Array.from(bytes, byte => byte.toString(16).padStart(2, '0')).join('');

let wallet: Wallet | undefined;
const { get, on } = getWallets();
function find(): void {
  if (wallet || !get().length) return;
  wallet = get()[0];
  element('#wallets').textContent = `Found ${wallet?.name}`;
}
on('register', find);
find();

const call = (feature: string, ...inputs: object[]) => {
  const { [feature]: its } = (wallet as Wallet).features as Record<string, Record<string, Run>>;
  return its?.[feature.split(':')[1] ?? '']?.(...inputs);
};

/** As in the state of a site that is made with Vue, which wraps everything but frozen objects. */
const keep = <T extends object>(value: T): T => (Object.isFrozen(value) ? value : new Proxy(value, {}));
const getAccount = () => keep(wallet?.accounts[0] as WalletAccount);

const onPress = (selector: string, run: () => Promise<unknown>) => {
  element(selector).onclick = () =>
    run().then(
      result => say(`${selector}: ${result}`),
      error => say(`${selector} failed: ${error.message}`),
    );
};

/** The wallet puts the newest block in the place of this one. */
const makePayment = (from: PublicKey) =>
  new OldTransaction({ feePayer: from, recentBlockhash: PublicKey.default.toBase58() }).add(
    SystemProgram.transfer({ fromPubkey: from, toPubkey: SHOP, lamports: 10_000_000 }),
  );

onPress('#connect', async () => {
  await call('standard:connect');
  return getAccount().address;
});
onPress('#sign-in', async () => {
  const [signedIn] = (await call('solana:signIn', { statement: 'Welcome aboard' })) as [
    { signature: Uint8Array; signedMessage: Uint8Array },
  ];
  return `${toHex(signedIn.signature)} ${new TextDecoder().decode(signedIn.signedMessage)}`;
});
onPress('#sign', async () => {
  const message = new TextEncoder().encode('Fly me to the moon');
  // As sites with the Solana Foundation's connector do: unless told otherwise, it names a test network.
  const chain = 'solana:EtWTRABZaYq6iMfeYKouRu166VU2xqa1';
  const [signed] = (await call('solana:signMessage', { account: getAccount(), message, chain })) as [
    { signature: Uint8Array },
  ];
  return toHex(signed.signature);
});
onPress('#pay', async () => {
  const account = getAccount();
  const transaction = makePayment(new PublicKey(account.address)).serialize({ requireAllSignatures: false });
  const [sent] = (await call('solana:signAndSendTransaction', {
    account,
    transaction,
    chain: 'solana:mainnet',
  })) as [{ signature: Uint8Array }];
  return toHex(sent.signature);
});

interface OldProvider {
  connect(): Promise<{ publicKey: PublicKey }>;
  signTransaction(transaction: OldTransaction): Promise<OldTransaction>;
}

onPress('#old', async () => {
  const { phantom } = window as unknown as { phantom: { solana: OldProvider } };
  const solana = keep(phantom.solana);
  const { publicKey } = await solana.connect();
  const signed = await solana.signTransaction(makePayment(publicKey));
  return `signatures hold: ${signed.verifySignatures()}`;
});
