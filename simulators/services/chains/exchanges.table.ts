/** Addresses that many users share: payments need a tag or memo. */
export const EXCHANGES = {
  XRP: 'rew9ctU4qhr5LL8QNitT7VdxFRyZ96ZmW',
  XLM: 'GADQOBYHA4DQOBYHA4DQOBYHA4DQOBYHA4DQOBYHA4DQOBYHA4DQOZPI',
};
