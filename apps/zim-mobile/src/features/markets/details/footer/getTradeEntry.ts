/** Where the buttons to buy and sell lead. */
export type TradeEntry = 'firstSteps' | 'orderForm' | 'restricted' | 'getStarted' | 'deposit' | 'transfer'

export interface Trader {
  isFutures: boolean
  hasFirstSteps: boolean
  /** Null until the balances are known. */
  hasNoBalances: boolean | null
  hasNothingToTrade: boolean
  /** Null while nobody knows. */
  hasFuturesAccount: boolean | null
  /** The venue can't tell it now. */
  isFuturesOutOfReach: boolean
  mayNotStartFutures: boolean
  /** What the futures wallet is worth; null until that is known. */
  futuresFunds: number | null
}

const getFuturesEntry = (trader: Trader): TradeEntry => {
  if (trader.hasFuturesAccount === false) return trader.mayNotStartFutures ? 'restricted' : 'getStarted'
  // Who has funds isn't asked for more while they load. The form itself shows what there is to trade with.
  if (trader.futuresFunds === null || trader.futuresFunds > 0) return 'orderForm'
  return trader.hasNoBalances === false ? 'transfer' : 'deposit'
}

/** The order form opens for who can trade, and for others what they lack. */
export const getTradeEntry = (trader: Trader): { opens: TradeEntry; isDisabled: boolean } => {
  if (trader.hasNoBalances !== false && trader.hasFirstSteps)
    return { opens: 'firstSteps', isDisabled: false }
  if (!trader.isFutures) return { opens: 'orderForm', isDisabled: trader.hasNothingToTrade }
  // Where nobody can say whether there is an account, the form opens, and the venue decides.
  const isAwaited = trader.hasFuturesAccount === null && !trader.isFuturesOutOfReach
  return { opens: getFuturesEntry(trader), isDisabled: isAwaited }
}
