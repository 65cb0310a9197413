/** A Bitcoin transaction with all the data needed to replace it. */
import { confirmationsOf } from '../chains/chain';
import { getLedger, type Party } from '../nodes/ledger';
import { toScript } from '../nodes/scripts';
import { toCoinUnit } from '../nodes/units';
import { seededHash } from './random';

/**
 * Satoshi are whole numbers with eight decimals implied: 150000 stands for 0.0015 BTC.
 */
const btc = (satoshi: bigint) => toCoinUnit(satoshi, 8);
/** An output without an address carries data. */
const scriptOf = (address: string) =>
  address ? Buffer.from(toScript('BTC', address)).toString('hex') : '6a';
const describe = ({ address, amount }: Party) => ({ address, amount: btc(amount) });

/**
 * Looks the transaction up in the Bitcoin ledger and converts its amounts. Any other currency, or
 * an unknown txId, gives `BTC: null` instead of an error.
 */
export function getTransactionDetail({
  cryptoCurrency,
  txId = '',
}: {
  cryptoCurrency: string;
  txId?: string;
}) {
  const ledger = getLedger('BTC');
  const entry = cryptoCurrency === 'BTC' ? ledger.find(txId) : undefined;
  if (!entry) return { BTC: null };
  const { senders, receivers, fee, spends = [], size = 225, vSize = 141 } = entry;
  // Decides two fields: only a confirmed transaction has a block hash, and only an unconfirmed one
  // can be replaceable. For that, a single input with a sequence below 0xfffffffe is enough, such
  // as 0xfffffffd.
  const isConfirmed = confirmationsOf(entry) > 0;
  return {
    BTC: {
      txId,
      isConfirmed,
      blockHash: isConfirmed ? seededHash(`${txId} block`) : undefined,
      senders: senders.map(describe),
      recepients: receivers.map(describe),
      fee: btc(fee),
      vin: spends.map((spent, position) => {
        // Inputs and senders are matched by position, so both lists must keep the same order. An
        // input without a sender gets an empty address and the amount 0.
        const { address = '', amount = 0n } = senders[position] ?? {};
        const scriptPubKey = scriptOf(address);
        const { txId: from, index: vout, ...signed } = spent;
        return { addresses: [address], txId: from, value: btc(amount), vout, ...signed, scriptPubKey };
      }),
      vout: receivers.map(({ address, amount }, index) => ({
        isSpent: !!ledger.findSpender({ txId, index }),
        scriptPubKey: scriptOf(address),
        value: btc(amount),
      })),
      vSize,
      size,
      isRBF: !isConfirmed && spends.some(({ sequence }) => sequence < 0xfffffffe),
    },
  };
}
