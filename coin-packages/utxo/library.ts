/**
 * Everything that needs the library for Bitcoin transactions, loaded by a single `import()` when a payment is signed or
 * read. With several, the bundler would move the shared code to the start of the application.
 */
import * as bitcoin from '../bitcoin/library';
import * as horizen from '../horizen/library';
import * as zcash from '../zcash/library';

export { bitcoin, horizen, zcash };
