/** Lets days pass for a phone and for all services that it talks to. */
import { DAY } from '@/utils/time';
import type { Phone } from './phone';

/** Runs in the page. Its timers go on as before, as on a phone that was asleep. */
function moveOn(ms: number): void {
  const Before = Date;
  const now = () => Before.now() + ms;
  globalThis.Date = new Proxy(Before, {
    construct: (_, values, type) => Reflect.construct(Before, values.length ? values : [now()], type),
    get: (_, name) => (name === 'now' ? now : Reflect.get(Before, name)),
  });
}

/** Locks that go by the clock end, too. What else happens to stakes is up to `services.passDays`. */
export async function letDaysPass({ context, page, services }: Phone, days: number): Promise<void> {
  await services.moveClock(days);
  await context.addInitScript(moveOn, days * DAY);
  await Promise.all(page.frames().map(frame => frame.evaluate(moveOn, days * DAY)));
}
