import { openBooks } from './accounts/books'
import { createSessions } from './accounts/createSessions'
import { createDemoAccounts } from './accounts/demoAccounts'
import { perAccount } from './accounts/perAccount'
import { createProofOfWork } from './accounts/proofOfWork'
import { NO_FAULTS } from './faults'
import { createRequestLog } from './http/requestLog'
import { createMarket } from './market/createMarket'
import { seedOf } from './market/noise'

export type ExchangeOptions = {
  /** The same seed and clock give the same markets. */
  seed?: string
  /** Milliseconds since the epoch. */
  now?: () => number
}

export type Exchange = ReturnType<typeof createExchange>

/** What routes and feeds share: the clock, the markets, and who is there. */
export function createExchange({ seed = 'veltra', now = Date.now }: ExchangeOptions) {
  const seconds = () => now() / 1000
  const opened = seconds()
  const market = createMarket(seedOf(0, seed))
  return {
    now,
    seconds,
    market,
    accounts: createDemoAccounts(opened),
    booksOf: perAccount(account => openBooks(account, market, opened)),
    sessions: createSessions(now),
    proofOfWork: createProofOfWork(now),
    faults: { ...NO_FAULTS, refuse: [...NO_FAULTS.refuse] },
    log: createRequestLog(),
  }
}
