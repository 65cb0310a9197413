/**
 * Proves that a build for testers has the developers' pages, and nothing of the simulators. The bundler is asked what it
 * would take in, which is quicker than another bundle. A release is proved by its own bundle.
 */
process.env.EXPO_PUBLIC_TESTING_ENABLED = 'true';
process.env.WITH_SIMULATORS = '0';
const { resolver } = require('../../metro.config.cjs');

const context = { originModulePath: __filename, resolveRequest: () => ({ type: 'sourceFile' }) };
const isTaken = name => resolver.resolveRequest(context, name, 'android').type !== 'empty';

const faults = [
  !isTaken('@/features/developer/DeveloperEntry') && 'has no developers’ pages',
  isTaken('simulators/settings') && 'holds the simulators',
].filter(Boolean);
for (const fault of faults) console.error(`bundle: a build for testers ${fault}`);
process.exitCode = faults.length ? 1 : 0;
