import { createSimulatedCard } from 'simulators/card/card';
import { knownApp, walletRegisters } from 'simulators/card/prepared';

/**
 * A simulated card for tests, with the published test phrase and a user who confirms everything. Also returns what its
 * screen has shown.
 */
export function openCard(model: 'Uvo' | 'Ro' = 'Uvo', seVersion = model === 'Uvo' ? 348 : 16) {
  const card = createSimulatedCard(model, { state: { main: walletRegisters, seVersion }, autoConfirm: true });
  const screen: string[] = [];
  card.screen.subscribe(() => {
    if (card.screen.display.kind === 'question') screen.push(...card.screen.display.lines);
  });
  const commands: string[] = [];
  card.interfere = name => void commands.push(name ?? '');
  const { appId, appPrivateKey } = knownApp;
  return { request: { transport: card.connect(), appId, appPrivateKey, addressIndex: 0 }, screen, commands };
}
