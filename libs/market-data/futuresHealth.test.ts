/*
 * Checks which single health word comes out when some services of a well venue change.
 */
import { expect, it } from 'vitest'
import { getFuturesOverallStatus, type FuturesStatus } from './futuresHealth'

const ALL_WELL: FuturesStatus = {
  auth: 'operational',
  chart: 'operational',
  trade: 'operational',
  tradeWebsocket: 'operational',
}

// Precedence matters: trade in maintenance wins over offline auth, while auth in maintenance alone
// leaves the venue operational.
it.each<[Partial<FuturesStatus>, string]>([
  [{}, 'operational'],
  [{ trade: 'maintenance', auth: 'offline' }, 'maintenance'],
  [{ auth: 'degraded', tradeWebsocket: 'offline' }, 'offline'],
  [{ chart: 'offline' }, 'degraded'],
  [{ auth: 'maintenance' }, 'operational'],
])('takes a venue whose services are %o for %s', (change, health) => {
  expect(getFuturesOverallStatus({ ...ALL_WELL, ...change })).toBe(health)
})
