import { spawn } from 'node:child_process';
import { createRequire } from 'node:module';

const ARCHITECTURES: Readonly<Record<string, string>> = { x64: 'amd64', arm64: 'arm64' };

/** The program itself, without the launcher around it. */
const findProgram = (): string =>
  createRequire(import.meta.url).resolve(
    `@foundry-rs/anvil-${process.platform}-${ARCHITECTURES[process.arch]}/bin/anvil`,
  );

/**
 * Ends the node as soon as our end of the pipe closes. That happens even to a process that is killed, which could do
 * nothing more about its children.
 */
const UNTIL_PIPE_CLOSES = '"$@" </dev/null & node=$!; cat >/dev/null; kill $node';

/** Starts a real EVM node and resolves to its URL. It ends with this process. */
export function startAnvil(chainId: number, genesis: Date): Promise<string> {
  const settings = {
    port: 0,
    'chain-id': chainId,
    timestamp: Math.floor(genesis.getTime() / 1000),
    accounts: 1,
  };
  const options = Object.entries(settings).flatMap(([name, value]) => [`--${name}`, String(value)]);
  const child = spawn('sh', ['-c', UNTIL_PIPE_CLOSES, 'sh', findProgram(), ...options], {
    stdio: ['pipe', 'pipe', 'inherit'],
  });
  return new Promise((resolve, reject) => {
    child.on('error', reject);
    child.on('exit', code => reject(new Error(`The node of chain ${chainId} ended with code ${code}.`)));
    let output = '';
    child.stdout.on('data', data => {
      // Stop reading after the first lines: the node logs every request.
      if (output.includes('Listening')) return;
      output += data;
      const address = /Listening on ([\d.:]+)/.exec(output)?.[1];
      if (!address) return;
      // A test run may end while the node still lives.
      child.unref();
      for (const stream of [child.stdin, child.stdout]) (stream as unknown as { unref(): void }).unref();
      resolve(`http://${address}`);
    });
  });
}
