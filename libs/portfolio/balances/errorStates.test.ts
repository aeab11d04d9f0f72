import { expect, it } from 'vitest'
import { BalancesActions } from '@veltra/api/apiSlice'
import { setFeatureFlags } from '@veltra/app-shared/appShared'
import { stateAfter } from '@veltra/testing/startStore'
import { portfolioBalanceHasAnyErrorSelector, portfolioBalanceSpotHasErrorSelector } from './errorStates'

it.each([
  { flags: { appErrorStatesEnabled: false }, section: false, whole: false },
  { flags: { appErrorStatesEnabled: true }, section: true, whole: true },
  {
    flags: { appErrorStatesEnabled: true, portfolioOnWebSocketEnabled: true },
    section: true,
    whole: false,
  },
])('marks what lost balances spoil, with the flags $flags', ({ flags, section, whole }) => {
  const state = stateAfter(setFeatureFlags(flags), BalancesActions.fetchError('EGeneral:Unavailable'))
  expect(portfolioBalanceSpotHasErrorSelector(state)).toBe(section)
  expect(portfolioBalanceHasAnyErrorSelector(state)).toBe(whole)
})
