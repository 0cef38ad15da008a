import { beforeEach, it, onTestFinished, vi } from 'vitest';
import { RandomScenario } from './testing/randomScenario';
import { createTab, type SimulatedTab } from './testing/simulatedTab';

/**
 * `SEED=7 ROUNDS=100000 npm run test:unit -- src/core/outbox` runs other scenarios, and more of them.
 * `SCENARIO=7000123` repeats a single one.
 */
const SEED = Number(process.env.SEED ?? 1);
const ROUNDS = Number(process.env.ROUNDS ?? 2000);

let tabs: SimulatedTab[];
beforeEach(async () => {
  tabs = [await createTab(), await createTab()];
  vi.useFakeTimers();
  // The app logs every failure.
  vi.stubGlobal('console', { ...console, error: () => {} });
  onTestFinished(() => {
    vi.useRealTimers();
    vi.unstubAllGlobals();
  });
});

it('keeps its promises in random scenarios', { timeout: 60_000 + ROUNDS * 60 }, async () => {
  if (process.env.SCENARIO) return new RandomScenario(Number(process.env.SCENARIO), tabs).run();
  for (let round = 0; round < ROUNDS; round++)
    await new RandomScenario(SEED * 1_000_000 + round, tabs).run();
});
