/** The page of one vault. It finds the wallet in the page, and has payments signed. */
const VAULT = 'rEPQxsSVER2r4HeVR4APrVCB45K68rqgp2';
const ISSUED = {
  currency: '524C555344000000000000000000000000000000',
  issuer: 'rMxCKbEDwqr76QuheSUMdEGf4B9xJ8m5De',
};

interface Wallet {
  connect(): Promise<{ address: string }>;
  signAndSubmit(payment: object): Promise<{ hash: string }>;
}

const element = (selector: string) => document.querySelector<HTMLElement>(selector) as HTMLElement;
const query = new URLSearchParams(location.search);
const isToken = location.pathname.endsWith('/rlusd');
const isDeposit = query.get('tab') !== 'withdraw';
const getWallet = () => (window as unknown as { xrpl: Wallet }).xrpl;
const readAmount = () => element('#amount') as HTMLInputElement;

const toDrops = (amount: string) => String(Math.round(Number(amount) * 1e6));
const toLedger = (amount: string) => (isToken ? { ...ISSUED, value: amount } : toDrops(amount));
const toHex = (text: string) =>
  Array.from(text, character => character.charCodeAt(0).toString(16).padStart(2, '0')).join('');

const onPress = (selector: string, run: () => Promise<string>) => {
  element(selector).onclick = () =>
    run().then(
      said => {
        element('output').textContent = said;
      },
      error => {
        element('output').textContent = `Failed: ${error.message}`;
      },
    );
};

element('#deposit').hidden = !isDeposit;
element('#withdraw').hidden = isDeposit;
element('#claim').hidden = isDeposit;
if (query.get('network') !== 'xrpl') element('#actions').textContent = 'Closed for now.';

onPress('#deposit', async () => {
  await getWallet().connect();
  const { hash } = await getWallet().signAndSubmit({
    Destination: VAULT,
    Amount: toLedger(readAmount().value),
  });
  return `Deposited: ${hash}`;
});

onPress('#withdraw', async () => {
  await getWallet().connect();
  const units = toDrops(readAmount().value) + (isToken ? '0'.repeat(12) : '');
  const { hash } = await getWallet().signAndSubmit({
    Destination: VAULT,
    Amount: toLedger('0'),
    Memos: [{ Memo: { MemoData: toHex(units) } }],
  });
  return `Requested: ${hash}`;
});

onPress('#claim', async () => {
  const { address } = await getWallet().connect();
  const reply = await fetch('../claim', {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify({ address, token: isToken ? 'RLUSD' : 'XRP' }),
  });
  const { amount, message } = await reply.json();
  if (!reply.ok) throw new Error(message);
  return `Paid out: ${amount}`;
});
