/**
 * What several `import()` share, the bundler puts into one script, `__common`, for which the home waits. Here it is parted:
 * what the home is drawn with stays, and all else goes into `__later`, which comes with the first `import()` that needs it
 * (importLater.js). So a new feature costs the start nothing, whatever its screens share.
 */
const { createHash } = require('node:crypto');

/** What a start with a wallet draws. */
const HOME = /\/src\/(features\/wallet\/WalletMain|app\/navigation\/HomeTabs)\.tsx$/;

/** At the end of each module: its number, and those of its imports. */
const MODULE_ID = /,(\d+),(?:\[[^\]]*\]|\{[^{}]*(?:\{[^{}]*\})?\})\);\s*$/;

const isLate = dependency => !!dependency.data.data.asyncType;

/** The modules that are there once these are. */
function reach(graph, paths) {
  const seen = new Set(paths);
  for (const path of seen) {
    for (const dependency of graph.dependencies.get(path)?.dependencies.values() ?? []) {
      if (dependency.absolutePath && !isLate(dependency)) seen.add(dependency.absolutePath);
    }
  }
  return seen;
}

function partLater(artifacts, graph, createModuleId) {
  const common = artifacts.find(({ filename }) => filename.includes('/__common-'));
  if (!common) return artifacts;
  const paths = [...graph.dependencies.keys()];
  const home = new Set(
    [
      ...reach(
        graph,
        paths.filter(path => HOME.test(path)),
      ),
    ].map(createModuleId),
  );
  const modules = common.source.split(/\n(?=__d\()/).map(source => {
    const id = Number(MODULE_ID.exec(source)?.[1] ?? Number.NaN);
    if (Number.isNaN(id)) throw new Error(`No module ends with ${source.slice(-200)}`);
    return { source, id };
  });
  const late = modules.filter(({ id }) => !home.has(id));
  const lateIds = new Set(late.map(({ id }) => id));

  const imported = paths.flatMap(path =>
    [...graph.dependencies.get(path).dependencies.values()]
      .filter(isLate)
      .map(({ absolutePath }) => absolutePath),
  );
  const needing = [...new Set(imported)]
    .filter(path => [...reach(graph, [path])].some(each => lateIds.has(createModuleId(each))))
    .map(createModuleId);

  const source = late.map(module => module.source).join('\n');
  const hash = createHash('md5').update(source).digest('hex');
  const filename = common.filename.replace(/__common-\w+/, `__later-${hash}`);
  const place = JSON.stringify({ script: `/${filename}`, needing });
  const stays = modules.filter(({ id }) => home.has(id)).map(module => module.source);
  const metadata = { ...common.metadata, isAsync: true, requires: [] };
  return [
    ...artifacts.filter(artifact => artifact !== common),
    { ...common, source: [`globalThis.__later=${place};`, ...stays].join('\n') },
    { ...common, filename, originFilename: '__later.js', metadata, source },
  ];
}

module.exports = { partLater };
