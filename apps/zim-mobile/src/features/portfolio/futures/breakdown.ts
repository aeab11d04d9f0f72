import { mapValues } from 'es-toolkit/object'
import type { NumberFormatter } from '@veltra/app-shared/formatting/numberFormatter'
import { signGain } from '@veltra/app-shared/formatting/signGain'
import { NumberValue } from '@veltra/framework/NumberValue'
import type { FlexFutures, FuturesMargin } from '@veltra/futures/balances/FuturesBalancesService'
import { getFuturesMarginLevel } from '@veltra/futures/balances/getFuturesMarginLevel'

type Formatter = Pick<NumberFormatter, 'format'>

const getTone = (pnl = 0): 'neutral' | 'positive' | 'negative' => {
  if (pnl === 0) return 'neutral'
  return pnl > 0 ? 'positive' : 'negative'
}

/** Writes the venue's US dollars in the user's currency. */
const createWriter =
  (rate: number, formatter: Formatter) =>
  (...dollars: (number | undefined)[]) => {
    const sum = dollars.reduce<NumberValue>((total, value) => total.add(value ?? 0), new NumberValue(0))
    return formatter.format(sum.multiply(rate).toString())
  }

const describeAccount = (margin: FuturesMargin, write: ReturnType<typeof createWriter>) => ({
  balance: write(margin.balance_value),
  collateralValue: write(margin.collateral_value),
  pnl: signGain(write(margin.pnl)),
  pnlTone: getTone(margin.pnl),
  marginEquity: write(margin.margin_equity),
  initialMargin: write(margin.initial_margin),
  availableMargin: write(margin.available_margin),
  maintenanceMargin: write(margin.maintenance_margin),
  /** In per cent; absent where nothing binds any margin. */
  marginLevel: getFuturesMarginLevel({
    marginEquity: margin.margin_equity,
    maintenanceMargin: margin.maintenance_margin,
  }),
})

/** How the futures account stands: as a whole, with cross margin, and in each isolated position. */
export const getFuturesBreakdown = (wallet: FlexFutures, rate: number, formatter: Formatter) => {
  const write = createWriter(rate, formatter)
  return {
    total: describeAccount(wallet, write),
    cross: describeAccount(wallet.cross ?? {}, write),
    isolated: mapValues({ ...wallet.isolated }, ({ initial_margin, pnl, maintenance_margin }) => ({
      initialMargin: write(initial_margin),
      pnl: signGain(write(pnl)),
      pnlTone: getTone(pnl),
      marginEquity: write(initial_margin, pnl),
      maintenanceMargin: write(maintenance_margin),
    })),
  }
}

export type FuturesBreakdownData = ReturnType<typeof getFuturesBreakdown>
export type AccountFigures = FuturesBreakdownData['total']
export type IsolatedFigures = FuturesBreakdownData['isolated']
