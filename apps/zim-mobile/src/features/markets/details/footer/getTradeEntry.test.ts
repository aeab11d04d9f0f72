import { expect, it } from 'vitest'
import { getTradeEntry, type Trader } from './getTradeEntry'

const SPOT: Trader = {
  isFutures: false,
  hasFirstSteps: false,
  hasNoBalances: false,
  hasNothingToTrade: false,
  hasFuturesAccount: null,
  isFuturesOutOfReach: false,
  mayNotStartFutures: false,
  futuresFunds: null,
}
const FUTURES: Trader = { ...SPOT, isFutures: true, hasFuturesAccount: true }
const NEWCOMER: Trader = { ...FUTURES, hasFuturesAccount: false }

it.each<[who: string, trader: Trader, opens: string, isDisabled?: boolean]>([
  ['a guest', { ...SPOT, hasFirstSteps: true, hasNoBalances: null }, 'firstSteps'],
  ['a guest at a future', { ...NEWCOMER, hasFirstSteps: true, hasNoBalances: true }, 'firstSteps'],
  ['who has funds, verified or not', { ...SPOT, hasFirstSteps: true }, 'orderForm'],
  ['who has nothing', { ...SPOT, hasNoBalances: true, hasNothingToTrade: true }, 'orderForm', true],
  ['who may have no futures account', { ...NEWCOMER, mayNotStartFutures: true }, 'restricted'],
  ['who has no futures account', NEWCOMER, 'getStarted'],
  ['whose futures account is being looked up', { ...FUTURES, hasFuturesAccount: null }, 'orderForm', true],
  [
    'whose futures account can’t be looked up, though nobody may open one where they live',
    { ...FUTURES, hasFuturesAccount: null, isFuturesOutOfReach: true, mayNotStartFutures: true },
    'orderForm',
  ],
  ['who has futures funds', { ...FUTURES, futuresFunds: 0.01, hasNoBalances: true }, 'orderForm'],
  ['whose futures wallet is empty', { ...FUTURES, futuresFunds: 0 }, 'transfer'],
  ['who has no funds anywhere', { ...FUTURES, futuresFunds: 0, hasNoBalances: true }, 'deposit'],
  ['whose balances are not known', { ...FUTURES, futuresFunds: 0, hasNoBalances: null }, 'deposit'],
  ['whose futures funds are still on their way', FUTURES, 'orderForm'],
])('leads %s to what comes next', (_who, trader, opens, isDisabled = false) => {
  expect(getTradeEntry(trader)).toEqual({ opens, isDisabled })
})
