import type { YieldSource } from '@veltra/api/operations/earnRecords'

/** As events name the sources. */
export const SOURCE_NAMES: Readonly<Record<YieldSource, string>> = {
  staking: 'Staking',
  opt_in_rewards: 'Opt-in rewards',
}
