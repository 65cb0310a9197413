/** The page of one vault. It finds the wallet in the page, and has payments signed. */
import { BrowserProvider, Contract, type Eip1193Provider, parseEther } from 'ethers';

const XRP_VAULT = 'rEPQxsSVER2r4HeVR4APrVCB45K68rqgp2';
const ISSUED = {
  currency: '524C555344000000000000000000000000000000',
  issuer: 'rMxCKbEDwqr76QuheSUMdEGf4B9xJ8m5De',
};
/**
 * The same contract as in the state module, which only counts calls to that address.
 */
const EVM_VAULT = '0xfD5366c739d08018286Dd0c6c0F547Ec72906717';
const EVM_RLUSD = '0x8292bb45bf1ee4d140127049757c2e0ff06317ed';

interface XrplWallet {
  connect(): Promise<{ address: string }>;
  signAndSubmit(payment: object): Promise<{ hash: string }>;
}

/** Each function resolves to the text that the page shows afterwards. */
interface Chain {
  connect(): Promise<string>;
  deposit(amount: string): Promise<string>;
  withdraw(amount: string): Promise<string>;
}

const element = (selector: string) => document.querySelector<HTMLElement>(selector) as HTMLElement;
const query = new URLSearchParams(location.search);
const isToken = location.pathname.endsWith('/rlusd');
/**
 * Without a tab in the address, the page is for deposits.
 */
const isDeposit = query.get('tab') !== 'withdraw';

/**
 * XRP amounts are whole drops, a millionth each: 25 becomes "25000000". Rounding removes any
 * further decimals.
 */
const toDrops = (amount: string) => String(Math.round(Number(amount) * 1e6));
/**
 * The XRP Ledger takes tokens as an object with a decimal value, but XRP as a string of drops.
 */
const toLedger = (amount: string) => (isToken ? { ...ISSUED, value: amount } : toDrops(amount));
/**
 * Two hex digits for each character, so "25" becomes "3235". That suffices for the digits in the
 * memos.
 */
const toHex = (text: string) =>
  Array.from(text, character => character.charCodeAt(0).toString(16).padStart(2, '0')).join('');

const pay = async (payment: object): Promise<string> => {
  const { xrpl } = window as unknown as { xrpl: XrplWallet };
  return (await xrpl.signAndSubmit({ Destination: XRP_VAULT, ...payment })).hash;
};

/**
 * For RLUSD, the memo's six decimals from `toDrops` get twelve more zeros, which makes the 18 that
 * the state module reads. A request for 25 is 25000000 in XRP, and the same with twelve zeros
 * added in RLUSD.
 */
const xrpLedger: Chain = {
  connect: async () => (await (window as unknown as { xrpl: XrplWallet }).xrpl.connect()).address,
  deposit: amount => pay({ Amount: toLedger(amount) }),
  // Only the memo matters. The wallet fills in the smallest amount that the ledger accepts.
  withdraw: amount =>
    pay({
      Amount: toLedger('0'),
      Memos: [{ Memo: { MemoData: toHex(toDrops(amount) + (isToken ? '0'.repeat(12) : '')) } }],
    }),
};

const getSigner = () =>
  new BrowserProvider((window as unknown as { ethereum: Eip1193Provider }).ethereum).getSigner();

/**
 * The signature serves twice: whole as the contract's interface, and up to the bracket as the
 * method's name. "deposit(uint256)" thus calls "deposit".
 */
async function call(contract: string, signature: string, ...args: unknown[]): Promise<string> {
  const method = new Contract(contract, [`function ${signature}`], await getSigner()).getFunction(
    signature.slice(0, signature.indexOf('(')),
  );
  const sent = await method.send(...args);
  // Waits until the call is in a block, and throws if it was reverted there. The hash is therefore
  // that of a successful call.
  await sent.wait();
  return sent.hash;
}

const ethereum: Chain = {
  connect: async () => (await getSigner()).address,
  async deposit(amount) {
    // The vault takes the tokens with `transferFrom`, which needs this allowance first. As `call`
    // waits for the block, the deposit finds it in effect.
    await call(EVM_RLUSD, 'approve(address,uint256)', EVM_VAULT, parseEther(amount));
    return call(EVM_VAULT, 'deposit(uint256)', parseEther(amount));
  },
  withdraw: amount => call(EVM_VAULT, 'withdraw(uint256)', parseEther(amount)),
};

const CHAINS: Readonly<Record<string, Chain>> = { xrpl: xrpLedger, ethereum };
const network = query.get('network') ?? '';
/**
 * Undefined for an unknown or absent network. The page still appears, and only a pressed button
 * reports that it is closed.
 */
const chain = CHAINS[network];

/**
 * Shows either the text that `run` resolves to or the reason of its failure, so the handlers below
 * can simply throw.
 */
const onPress = (selector: string, run: (chain: Chain, amount: string) => Promise<string>) => {
  element(selector).onclick = async () => {
    try {
      if (!chain) throw new Error('closed for now');
      element('output').textContent = await run(chain, (element('#amount') as HTMLInputElement).value);
    } catch (error) {
      element('output').textContent = `Failed: ${(error as Error).message}`;
    }
  };
};

element('#deposit').hidden = !isDeposit;
element('#withdraw').hidden = isDeposit;
element('#claim').hidden = isDeposit;

// The handlers take the functions out of the chain object, so those must not rely on `this`.
onPress('#deposit', async ({ connect, deposit }, amount) => {
  await connect();
  return `Deposited: ${await deposit(amount)}`;
});

onPress('#withdraw', async ({ connect, withdraw }, amount) => {
  await connect();
  return `Requested: ${await withdraw(amount)}`;
});

onPress('#claim', async ({ connect }) => {
  const address = await connect();
  // Relative to the page under "vaults/", this leads to the claim route one level up. The wallet
  // only supplies the address here; it signs nothing.
  const reply = await fetch('../claim', {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify({ address, token: isToken ? 'RLUSD' : 'XRP', chain: network }),
  });
  const { amount, message } = await reply.json();
  if (!reply.ok) throw new Error(message);
  return `Paid out: ${amount}`;
});
