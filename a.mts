/*
 * Prints one TON address, of workchain 0 and 32 bytes of 0x11, in its non-bounceable form and
 * without a newline.
 */
import { Address } from '@ton/core';

process.stdout.write(new Address(0, Buffer.from('11'.repeat(32), 'hex')).toString({ bounceable: false }));
