import { createMails } from './accounts/createMails'
import { createSessions } from './accounts/createSessions'
import { createDemoAccounts, type Account } from './accounts/demoAccounts'
import { perAccount } from './accounts/perAccount'
import { createProofOfWork } from './accounts/proofOfWork'
import { replayPast } from './accounts/replayPast'
import { NO_FAULTS, type Faults } from './faults'
import { createFunding } from './funding/createFunding'
import { createLinkedAccounts } from './funding/createLinkedAccounts'
import { createMethods } from './funding/methods'
import { createFuturesDesk } from './futures/createFuturesDesk'
import { createFuturesSessions } from './futures/createFuturesSessions'
import { createRequestLog } from './http/requestLog'
import { createAlerts } from './market/createAlerts'
import { createMarket } from './market/createMarket'
import { seedOf } from './market/noise'
import { createCards } from './notices/createCards'
import { createNotices } from './notices/createNotices'
import { createPushes } from './notices/createPushes'
import { createTrading } from './trading/createTrading'
import { createVerification } from './verification/createVerification'

/** After a night these come once a minute, and keep nobody waiting. */
const MOST_STEPS = 500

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
  let lived = opened
  const faults = structuredClone<Faults>(NO_FAULTS)
  const market = createMarket(seedOf(0, seed), () => faults.thin)
  const accounts = createDemoAccounts(opened)
  const pastOf = perAccount(account => replayPast(account, market, opened))
  const booksOf = (account: Account) => pastOf(account).books
  const earnOf = (account: Account) => pastOf(account).earn
  const tradingOf = perAccount(account => createTrading(booksOf(account), market, opened, account.margin))
  const mails = createMails(now)
  const methods = createMethods(market.assets)
  const dollarsOf = (code: string, time: number) => {
    const asset = market.assets.find(it => it.code === code)
    return asset ? market.prices.usd(asset, time) : 0
  }
  const fundingOf = perAccount(account =>
    createFunding(account, {
      books: booksOf(account),
      methods,
      available: tradingOf(account).available,
      dollarsOf,
      ask: (purpose, about, agree) => mails.send(purpose, account.username, about, agree),
      isBouncing: () => faults.bounce,
    }),
  )
  const futuresOf = perAccount(account =>
    createFuturesDesk(account, market, opened, () => fundingOf(account).futuresWallet()),
  )
  const verificationOf = perAccount(createVerification)
  const pushes = createPushes()
  const noticesOf = perAccount(account =>
    createNotices(
      account,
      booksOf(account),
      pushes,
      [tradingOf(account).desk.orders, futuresOf(account).orders],
      fundingOf(account).transfers,
    ),
  )
  const alertsOf = perAccount(account =>
    createAlerts(market, account.alerts, opened, noticesOf(account).tellAlert),
  )
  return {
    now,
    seconds,
    market,
    accounts,
    booksOf,
    tradingOf,
    earnOf,
    fundingOf,
    alertsOf,
    futuresOf,
    verificationOf,
    linkedAccountsOf: perAccount(createLinkedAccounts),
    /** The ways in which assets come and go. */
    methods,
    /**
     * Lives through the time until now, second by second: orders trade, transfers arrive. All parts do so together, so that
     * each finds what the others have done until then.
     */
    advance() {
      const now = seconds()
      const steps = Math.min(MOST_STEPS, Math.max(1, Math.ceil(now - lived)))
      const step = (now - lived) / steps
      for (let left = steps - 1; left >= 0; left--) {
        lived = now - left * step
        for (const account of accounts) {
          const parts = [fundingOf, earnOf, tradingOf, futuresOf, alertsOf, verificationOf, noticesOf].map(
            partOf => partOf(account),
          )
          for (const part of parts) part.advance(lived)
        }
      }
    },
    sessions: createSessions(now),
    futuresSessions: createFuturesSessions(now),
    proofOfWork: createProofOfWork(now),
    mails,
    pushes,
    cards: createCards(opened),
    faults,
    log: createRequestLog(),
  }
}
