const { existsSync } = require('node:fs');
const path = require('node:path');
const { getDefaultConfig } = require('expo/metro-config');
const { ASKED, writePageTexts, writtenTo } = require('./tools/bundle/pageText.mjs');

const config = getDefaultConfig(__dirname);
config.resolver.assetExts.push('wasm');

// A module runs when something of it is first used: the first screen doesn't wait for all others.
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: true, inlineRequires: true },
});

// Settings of the build stand inside of the transformed files, so other settings mean another cache.
const settings = Object.entries(process.env).filter(([name]) => name.startsWith('EXPO_PUBLIC_'));
config.cacheVersion = JSON.stringify(settings.sort());

/** The rooms that imports name from the top, beside `@/` for `src/`. */
const ROOMS = ['card', 'card-sdk', 'coin-packages', 'qdm-sdk', 'simulators'];

/**
 * A build with the simulators talks to simulated cards and services; any other holds nothing of these. What developers
 * try out is in builds for testers, too.
 */
const withSimulators = process.env.WITH_SIMULATORS === '1';
const withDevelopers = withSimulators || process.env.EXPO_PUBLIC_TESTING_ENABLED === 'true';
/** What the maker of the cards supplies: a file that the named folder lacks is empty in the build. */
const makerData = withSimulators ? path.join(__dirname, 'maker-data/simulated') : process.env.MAKER_DATA;
const suppliedFile = name => {
  const file = makerData && path.resolve(makerData, `${name}.ts`);
  return file && existsSync(file) ? file : path.join(__dirname, 'maker-data/none.ts');
};
if (makerData) config.watchFolders.push(path.resolve(makerData));

const isLeftOut = name =>
  (!withSimulators && /^simulators\/|^@\/.+\/gallery\//.test(name)) ||
  (!withDevelopers && name.startsWith('@/features/developer/'));

/** `export … from` asks for the CommonJS copy of these, all else for the other: the application would hold both. */
const ONE_COPY = ['immer', 'react-redux'];

/** Phones have none of Node's own modules: a chain's library finds the same there by this name. */
const NODE_MODULES = { stream: 'readable-stream' };

writePageTexts();

const resolveNext = config.resolver.resolveRequest;
config.resolver.resolveRequest = (context, name, platform) => {
  const room = name.split('/', 1)[0];
  if (isLeftOut(name)) return { type: 'empty' };
  let target = NODE_MODULES[name] ?? name;
  // Tools begin with a file of their own: a page with nothing on it, or the application with somebody who uses it.
  if (process.env.ENTRY && name.endsWith('src/app/entry.tsx')) {
    return { type: 'sourceFile', filePath: path.join(__dirname, process.env.ENTRY) };
  }
  if (room === 'maker-data') {
    return { type: 'sourceFile', filePath: suppliedFile(name.slice(room.length + 1)) };
  }
  if (name.startsWith('@/')) target = path.join(__dirname, 'src', name.slice(2));
  else if (ROOMS.includes(room)) target = path.join(__dirname, name);
  if (name.endsWith(ASKED)) {
    const page = path.resolve(path.dirname(context.originModulePath), target.slice(0, -ASKED.length));
    return { type: 'sourceFile', filePath: writtenTo(`${page}.ts`) };
  }
  const asked = {
    ...context,
    ...(ONE_COPY.includes(name) && { isESMImport: true }),
    // Some packages name files that their "exports" lack. Metro finds these all the same.
    unstable_logWarning() {},
  };
  return (resolveNext ?? context.resolveRequest)(asked, target, platform);
};

module.exports = config;
