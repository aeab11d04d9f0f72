/*
 * Checks when the app asks for a rating. A helper builds a state in which nothing but the given
 * values can stand in the way, and a table pairs each rule with its expected outcome.
 */
import { expect, it, vi } from 'vitest'
import type { RootState } from '@veltra/framework/state'
import { INITIAL_STATE, type AppState } from '@veltra/app-shared/appState/appReducer'
import { shouldShowAppRaterDialog } from './appRater'

vi.mock('@veltra/platform/device', () => ({ device: { version: '2.5.0' } }))

const DAY = 86_400_000
/**
 * Late enough that 399 days ago is still a positive time, day 1.
 */
const NOW = 400 * DAY

const ask = (app: Partial<AppState>, successfulCreateOrders = 2) =>
  shouldShowAppRaterDialog(
    {
      app: { ...INITIAL_STATE, ...app },
      api: { successfulCreateOrders },
      appShared: { ready: true },
      auth: { authenticated: true },
      zimAuth: {},
    } as unknown as RootState,
    NOW,
  )

const daysAgo = (days: number, appVersion: string) => ({ date: NOW - days * DAY, appVersion })

// The calls to ask run while the table is built, so each test only compares a finished result.
// Thirty days exactly still counts as paused; the thirty-first ends it.
it.each([
  ['after two orders', ask({}), true],
  ['not after one', ask({}, 1), false],
  ['never when refused', ask({ appRaterWasDismissed: true }), false],
  ['a month after postponing, in a new release', ask({ pausedShowingAppRater: daysAgo(31, '2.4.7') }), true],
  ['not in the same release', ask({ pausedShowingAppRater: daysAgo(31, '2.5.0') }), false],
  ['not on the thirtieth day', ask({ pausedShowingAppRater: daysAgo(30, '2.4.7') }), false],
  [
    'not within half a year of an answer, whatever was postponed before',
    ask({ reshowAppRater: daysAgo(40, '2.4.7'), pausedShowingAppRater: daysAgo(399, '1.0.0') }),
    false,
  ],
  [
    'not within a month of postponing, however old the last answer',
    ask({ reshowAppRater: daysAgo(200, '2.4.7'), pausedShowingAppRater: daysAgo(5, '2.4.7') }),
    false,
  ],
])('asks for a rating %s', (_rule, isAsked, expected) => {
  expect(isAsked).toBe(expected)
})
