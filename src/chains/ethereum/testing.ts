/** A real node on this machine, with a token on it. */
import { type ChildProcess, spawn } from 'node:child_process';
import { createRequire } from 'node:module';
import { ContractFactory, HDNodeWallet, JsonRpcProvider, NonceManager } from 'ethers';

const require = createRequire(import.meta.url);

/** The phrase whose first ten addresses the node fills with 10000 ether each. */
export const NODE_PHRASE = 'test test test test test test test test test test test junk';

const PROCESSORS: Record<string, string> = { x64: 'amd64', arm64: 'arm64' };

export interface LocalNode {
  url: string;
  /** The judge: the library itself, over a connection of its own. */
  judge: JsonRpcProvider;
  stop(): void;
}

function waitForPort(node: ChildProcess): Promise<string> {
  return new Promise((resolve, reject) => {
    node.stdout?.on('data', (text: Buffer) => {
      const address = /Listening on (\S+)/.exec(text.toString())?.[1];
      if (address) resolve(`http://${address}`);
    });
    node.once('error', reject);
    node.once('exit', code => reject(new Error(`the node ended with code ${code}`)));
  });
}

export async function startLocalNode(...options: string[]): Promise<LocalNode> {
  const platform = `${process.platform}-${PROCESSORS[process.arch]}`;
  const program = require.resolve(`@foundry-rs/anvil-${platform}/bin/anvil`);
  const node = spawn(program, ['--port', '0', ...options]);
  const url = await waitForPort(node);
  const judge = new JsonRpcProvider(url, undefined, { cacheTimeout: -1, batchMaxCount: 1 });
  judge.pollingInterval = 50;
  return {
    url,
    judge,
    stop() {
      judge.destroy();
      node.kill();
    },
  };
}

/** A token with 18 decimals, all of it in one hand. */
export async function deployToken(
  { judge }: LocalNode,
  symbol: string,
  supply: bigint,
  owner: string,
): Promise<string> {
  const { abi, bytecode } = require('@openzeppelin/contracts/build/contracts/ERC20PresetFixedSupply.json');
  const deployer = new NonceManager(
    HDNodeWallet.fromPhrase(NODE_PHRASE, '', "m/44'/60'/0'/0/9").connect(judge),
  );
  const contract = await new ContractFactory(abi, bytecode, deployer).deploy(symbol, symbol, supply, owner);
  await contract.waitForDeployment();
  return contract.getAddress();
}
