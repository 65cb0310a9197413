/** What the browser's own trace says about the work of a page. */
import type { Browser, Page } from 'playwright-core';

export interface TraceEvent {
  name: string;
  pid: number;
  tid: number;
  /** When, in microseconds. */
  ts: number;
  dur?: number;
  /** Processor time, which other programs on this machine don't affect. */
  tdur?: number;
}

/** Console messages are sent to the tool that drives the browser. Real users don't wait for that. */
export const silence = (page: Page) =>
  page.addInitScript(
    'for (const level in console) if (/debug|log|info|warn/.test(level)) console[level] = () => {}',
  );

/** Returns a function that collects the events during `act`, from the thread that sets the mark `name`. */
export async function openTrace(browser: Browser | null) {
  const tools = await browser?.newBrowserCDPSession();
  if (!tools) throw new Error('no browser');
  let events: TraceEvent[] = [];
  tools.on('Tracing.dataCollected', ({ value }) => events.push(...(value as unknown as TraceEvent[])));
  return async (name: string, act: () => Promise<unknown>) => {
    events = [];
    await tools.send('Tracing.start', {
      transferMode: 'ReportEvents',
      traceConfig: {
        includedCategories: ['toplevel', 'blink.user_timing', 'devtools.timeline'],
        excludedCategories: ['*'],
      },
    });
    await act();
    const end = new Promise(resolve => tools.once('Tracing.tracingComplete', resolve));
    await tools.send('Tracing.end');
    await end;
    const mark = events.find(event => event.name === name);
    if (!mark) throw new Error(`the trace has no mark "${name}"`);
    return { mark, own: events.filter(({ pid, tid }) => pid === mark.pid && tid === mark.tid) };
  };
}

export const isTask = ({ name }: TraceEvent): boolean => name.endsWith('RunTask');
