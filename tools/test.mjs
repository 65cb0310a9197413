/**
 * All checks in one run, closing with one plain line.
 *
 *   npm test                everything
 *   npm test -- unit        without the browser tests
 */
import { spawn } from 'node:child_process';
import { mkdtempSync, readFileSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import path from 'node:path';
import { ensureBrowser, ensurePackages, ROOT } from './install.mjs';

const onlyUnit = process.argv.includes('unit');
const reports = mkdtempSync(path.join(tmpdir(), 'quendalion-tests-'));
const total = { passed: 0, failed: 0 };
/** Printed again at the end, where they are found even if the log was truncated. */
const failures = [];
/** Told as well: what fails now and then has a cause, in the test or in the application. */
const secondTries = [];

function run(name, command, args, env = {}) {
  return new Promise(resolve => {
    const started = Date.now();
    const child = spawn(command, args, { cwd: ROOT, env: { ...process.env, NODE_NO_WARNINGS: '1', ...env } });
    let output = '';
    child.stdout.on('data', data => {
      output += data;
    });
    child.stderr.on('data', data => {
      output += data;
    });
    child.on('close', code => {
      const seconds = ((Date.now() - started) / 1000).toFixed(1);
      console.log(`${code === 0 ? 'ok    ' : 'FAILED'} ${name} (${seconds} s)`);
      if (code !== 0) console.log(output.trimEnd());
      resolve(code === 0);
    });
  });
}

/** A check that passes or fails as a whole counts as one test. */
async function check(name, command, args) {
  const passed = await run(name, command, args);
  total[passed ? 'passed' : 'failed'] += 1;
}

async function vitest(name, projects, env, options = []) {
  const report = path.join(reports, `${name}.json`);
  const selected = projects.flatMap(project => ['--project', project]);
  const args = [
    'vitest',
    'run',
    ...selected,
    ...options,
    '--reporter=dot',
    '--reporter=json',
    `--outputFile.json=${report}`,
  ];
  const passed = await run(name, 'npx', args, env);
  try {
    const { numPassedTests, numFailedTests, numFailedTestSuites, testResults } = JSON.parse(
      readFileSync(report, 'utf8'),
    );
    for (const { name: file, status, assertionResults } of testResults) {
      const failed = assertionResults.filter(test => test.status === 'failed');
      for (const { fullName, status, failureMessages } of assertionResults) {
        if (!failureMessages.length) continue;
        const told = `${path.relative(ROOT, file)}: ${fullName}\n    ${String(failureMessages[0]).slice(0, 600)}`;
        (status === 'failed' ? failures : secondTries).push(told);
      }
      if (status === 'failed' && !failed.length) failures.push(`${path.relative(ROOT, file)}: didn't run`);
    }
    total.passed += numPassedTests;
    total.failed += numFailedTests || (passed ? 0 : Math.max(1, numFailedTestSuites));
  } catch {
    total.failed += 1;
  }
}

ensurePackages();
const CHROMIUM = onlyUnit ? undefined : ensureBrowser();

await Promise.all([
  check('types', 'npx', ['tsc', '-b']),
  check('lint', 'npx', ['biome', 'check', '--error-on-warnings', '.']),
  check('floors', 'npx', ['tsx', 'tools/floors.ts']),
]);
// Writes the files anew, while nobody else reads them.
await check('what the simulated maker has signed', 'npx', [
  'tsx',
  'simulators/card/maker/make.ts',
  '--check',
]);
// Side by side: on a fresh machine, each of them first translates what it loads, on one core.
await Promise.all([
  vitest('unit tests', ['pure', 'logic'], {}, ['--maxWorkers=60%']),
  vitest('component tests', ['components'], {}, ['--maxWorkers=50%']),
]);
// On a busy machine, a press can come too early or too late for a page that is still moving.
if (!onlyUnit) await vitest('browser tests', ['roads'], { CHROMIUM }, ['--retry=1']);

rmSync(reports, { recursive: true, force: true });
for (const test of secondTries) console.log(`passed at the second try: ${test}`);
for (const failure of failures) console.log(`FAILED ${failure}`);
console.log(`tests: ${total.passed} passed, ${total.failed} failed`);
process.exitCode = total.failed ? 1 : 0;
