import { execFile } from 'node:child_process';
import { once } from 'node:events';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { promisify } from 'node:util';
import { expect, test } from 'vitest';
import { SECOND } from '@/utils/time';
import { ROOT } from './install.mjs';

test.each(['PORT', 'SIMULATORS_PORT'])(
  '`npm start` ends and says so if another program has its %s',
  async name => {
    const other = createServer((_, response) => response.end('another program')).listen();
    await once(other, 'listening');
    const { port } = other.address() as AddressInfo;
    // Nobody has port 1.
    const env = { ...process.env, PORT: '1', SIMULATORS_PORT: '1', [name]: String(port) };
    const run = promisify(execFile)(process.execPath, ['tools/start.mjs'], {
      cwd: ROOT,
      env,
      timeout: 20 * SECOND,
    });
    await expect(run).rejects.toMatchObject({
      code: 1,
      stderr: expect.stringContaining(`Port ${port} is taken`),
    });
    other.close();
  },
);
