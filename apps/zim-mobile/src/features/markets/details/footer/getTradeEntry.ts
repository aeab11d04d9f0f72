/** Where the buttons to buy and sell lead. */
export type TradeEntry = 'firstSteps' | 'orderForm' | 'restricted' | 'getStarted' | 'deposit' | 'transfer'

export interface Trader {
  isFutures: boolean
  hasFirstSteps: boolean
  /** Null until the balances are known. */
  hasNoBalances: boolean | null
  hasNothingToTrade: boolean
  hasFuturesAccount: boolean
  isFuturesSignedIn: boolean
  mayNotStartFutures: boolean
  /** What the futures wallet is worth; null until that is known. */
  futuresFunds: number | null
}

const getFuturesEntry = (trader: Trader): TradeEntry => {
  if (!trader.hasFuturesAccount) return trader.mayNotStartFutures ? 'restricted' : 'getStarted'
  // Who has funds isn't asked for more while they load. The form itself shows what there is to trade with.
  if (trader.futuresFunds === null || trader.futuresFunds > 0) return 'orderForm'
  return trader.hasNoBalances === false ? 'transfer' : 'deposit'
}

/** The order form opens for who can trade, and for others what they lack. */
export const getTradeEntry = (trader: Trader): { opens: TradeEntry; isDisabled: boolean } => {
  if (trader.hasNoBalances !== false && trader.hasFirstSteps)
    return { opens: 'firstSteps', isDisabled: false }
  if (!trader.isFutures) return { opens: 'orderForm', isDisabled: trader.hasNothingToTrade }
  const opens = getFuturesEntry(trader)
  // The venue knows the user, so the account only has to arrive.
  return { opens, isDisabled: opens === 'getStarted' && trader.isFuturesSignedIn }
}
