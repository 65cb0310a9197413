import { createRequire } from 'node:module';

/** Tests read the database engine from its package; the bundler gives a browser its address. */
export default createRequire(import.meta.url).resolve('sql.js/dist/sql-wasm.wasm');
