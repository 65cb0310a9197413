/**
 * All that needs the library of Bitcoin's transactions. It has this one `import()`, when a payment is signed or read: what
 * several of them share, the bundler puts where the start waits for it.
 */
import * as bitcoin from '../bitcoin/library';
import * as horizen from '../horizen/library';
import * as zcash from '../zcash/library';

export { bitcoin, horizen, zcash };
