import { SentryDomain, SentryWrapper } from '@/platform/errorReports/sentryWrapper';
import type { Realm } from './realm';
import { RealmWallet } from './records';
import type { RecordOf } from './schema';

type Wallet = RecordOf<typeof RealmWallet>;
type Rated = Pick<Wallet, 'enabled'> & { _id?: string; addresses: readonly unknown[] };

/** Older versions could store a coin twice for one card. Keeps the better record. Never throws. */
export function dedupeDuplicateWallets(realm: Realm): void {
  try {
    const wallets = realm.table(RealmWallet);
    const groups = new Map<string, Wallet[]>();
    for (const wallet of wallets.select()) {
      if (!wallet.cardId || !wallet.coinType) continue;
      const key = `${wallet.cardId}::${wallet.coinType.toLowerCase()}`;
      groups.set(key, [...(groups.get(key) ?? []), wallet]);
    }
    const superfluous = [...groups.values()].flatMap(group => group.sort(betterWalletFirst).slice(1));
    realm.write(() => {
      for (const { _id } of superfluous) wallets.delete(_id);
    });
    console.log(`dedupeDuplicateWallets >> removed ${superfluous.length} duplicate wallets`);
  } catch (error) {
    console.error('dedupeDuplicateWallets >> dedupe duplicate wallets failed:', error);
    SentryWrapper.reportError(error, { domain: SentryDomain.AppMigration, caller: 'dedupeDuplicateWallets' });
  }
}

/** More addresses first, then enabled ones, then the larger ID. Without IDs, the order stays. */
export function betterWalletFirst(a: Rated, b: Rated): number {
  return (
    b.addresses.length - a.addresses.length ||
    Number(b.enabled ?? false) - Number(a.enabled ?? false) ||
    (b._id ?? '').localeCompare(a._id ?? '')
  );
}
