/** The XRP Ledger and its node, as far as a wallet asks it. */
import { findAsset } from '../coin/assets';
import type { Ledger } from '../nodes/ledger';
import { toCoinUnit, toSmallestUnit } from '../nodes/units';
import { confirmationsOf, countSince, type RpcMethods, type SimulatedChains } from './chain';

const SUCCESS = { status: 'success' };
const FIRST_SEQUENCE = 70_000_000;
/** The ledger counts from 2000-01-01. */
const RIPPLE_EPOCH = 946_684_800;
const ledgerIndex = () => Math.floor((Date.now() / 1000 - RIPPLE_EPOCH) / 3.9);

const methods = (ledger: Ledger): RpcMethods => ({
  account_info: ({ account }: { account: string }) => {
    const Balance = ledger.getBalance(account);
    if (!ledger.getEntries(account).length)
      return { status: 'error', error: 'actNotFound', error_message: 'Account not found.', account };
    return {
      ...SUCCESS,
      account_data: {
        Account: account,
        Balance: String(Balance),
        OwnerCount: 0,
        Sequence: FIRST_SEQUENCE + ledger.countSent(account),
      },
      ledger_current_index: ledgerIndex(),
    };
  },
  account_lines: ({ account }: { account: string }) => ({
    ...SUCCESS,
    account,
    lines: ledger.getTokenIds(account).map(tokenId => {
      const [currency, issuer] = tokenId.split('.');
      const decimals = findAsset('XRP', tokenId)?.decimals ?? 0;
      const balance = toCoinUnit(ledger.getBalance(account, tokenId), decimals);
      return { account: issuer, currency, balance, limit: '1000000000' };
    }),
  }),
  server_info: () => ({
    ...SUCCESS,
    info: {
      validated_ledger: {
        seq: ledgerIndex(),
        base_fee_xrp: 0.00001,
        reserve_base_xrp: 1,
        reserve_inc_xrp: 0.2,
      },
    },
  }),
  ledger_current: () => ({ ...SUCCESS, ledger_current_index: ledgerIndex() }),
  tx: ({ transaction }: { transaction: string }) => {
    const entry = ledger.find(transaction);
    if (!entry) return { status: 'error', error: 'txnNotFound', error_message: 'Transaction not found.' };
    const date = Math.floor(entry.time / 1000) - RIPPLE_EPOCH;
    const meta = { TransactionResult: 'tesSUCCESS' };
    return { ...SUCCESS, hash: transaction, validated: confirmationsOf(entry) > 0, date, meta };
  },
});

export const ripple: SimulatedChains = {
  XRP: {
    fee: '0.000012',
    node: { name: 'ripple', methods },
    params: ({ material, address, asset: { decimals }, ledger }) => ({
      transactionType: 'Payment',
      flags: 2_147_483_648,
      amount: String(toSmallestUnit(material.amountStr || '0', decimals)),
      sequence: FIRST_SEQUENCE + ledger.countSent(address),
      latestLedgerVersion: countSince('2013-01-01', 3.9),
    }),
  },
};
