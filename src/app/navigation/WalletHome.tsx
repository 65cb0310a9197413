import { type ComponentType, lazy, useState } from 'react';

let loaded: ComponentType | undefined;

/** Brings the code of the wallet home. Once it is here, the home is drawn at once, without an empty page before it. */
export async function loadWalletHome(): Promise<ComponentType> {
  loaded ??= (await import('@/features/wallet/WalletMain')).WalletMain;
  return loaded;
}

const LateWalletHome = lazy(async () => ({ default: await loadWalletHome() }));

export function WalletHome() {
  // Chosen once: the other would begin anew.
  const [Home] = useState(() => loaded ?? LateWalletHome);
  return <Home />;
}
