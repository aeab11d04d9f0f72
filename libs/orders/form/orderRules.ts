/*
 * Checks an order against limits of balance, margin, size and time before it is sent. `checkOrder`
 * first gathers facts from the state, then runs them through groups of rules and turns each
 * failure into a text for a form field and, where it has one, an event name. Rules are plain data
 * with a predicate, so a new check is a new entry in `RULES`. Their order matters, both for the
 * order of the messages and for which failure of a group is told.
 */
import type { TrailingUnit } from '@veltra/api/enumerations'
import { getExchangeTime } from '@veltra/api/exchangeTime'
import { NumberValue, type NumberInput } from '@veltra/framework/NumberValue'
import type { RootState } from '@veltra/framework/state'
import { assetSelector } from '@veltra/market-data/assets/selectors'
import {
  AvailableSpotBalanceSelector,
  BalanceSelector,
  isBalancesLoadedSelector,
} from '@veltra/portfolio/balances/selectors'
import {
  freeMarginOrderFormSelector,
  isMarginOrderReducingPositionSelector,
  requiredMarginSelector,
} from './margin'
import { isVolumeInQuoteSelector, tradeAssetPairSelector } from './market'
import type { OrderFormErrors, OrderFormField } from '@veltra/order-form/draft/state'
import type { TradeDetails } from '@veltra/order-form/draft/TradeDetails'

/** What decides whether the exchange would take an order. What isn't known is left to the exchange. */
const gatherFacts = (order: TradeDetails, state: RootState, held: NumberInput) => ({
  order,
  held,
  pair: tradeAssetPairSelector(state),
  quoteAsset: assetSelector(state, { assetName: order.quote }),
  /** What is sure not to be there: while the open orders are unknown, they may hold nothing. */
  getBalance: (assetName: string) =>
    AvailableSpotBalanceSelector(state, { assetName }) ??
    BalanceSelector(state, { assetName }) ??
    (isBalancesLoadedSelector(state) ? 0 : Infinity),
  isReducing: isMarginOrderReducingPositionSelector(state),
  /** Null where the exchange leaves it out. */
  freeMargin: freeMarginOrderFormSelector(state),
  requiredMargin: requiredMarginSelector(state),
  isVolumeInQuote: isVolumeInQuoteSelector(state),
})
/**
 * Taken from the function, so a fact added there is at once typed for the rules.
 */
type Facts = ReturnType<typeof gatherFacts>

/**
 * One check, together with where and how its failure is told.
 */
interface Rule {
  /**
   * A function where the field to blame depends on the order, as with the balance: a buyer lacks
   * money, a seller lacks coins.
   */
  readonly field: OrderFormField | ((order: TradeDetails) => OrderFormField)
  /** Of the text, below "CreateTrade.inlineErrors". */
  readonly key: string
  /** What analytics call the failure. */
  readonly event?: string
  /**
   * True also means that the rule doesn't apply, so each predicate has to let other kinds of
   * orders through itself.
   */
  readonly passes: (facts: Facts) => boolean
}

const hasEnoughBalance = ({ order, held, getBalance }: Facts) => {
  // Who settles a position pays for it in full.
  if (order.leverage && order.orderType !== 'settle-position') return true
  // A buy spends the total in the quote asset, a sell the amount in the base asset.
  const [asset, cost] = order.tradeType === 'buy' ? [order.quote, order.total] : [order.base, order.amount]
  // With a balance of 10 and 90 held by the order being replaced, a new cost of 100 just passes.
  // While balances are still loading the balance is infinite, so nothing fails.
  return new NumberValue(getBalance(asset)).add(held).gte(cost)
}

/**
 * The order of the conditions matters. A reducing order needs a margin of 0, which the last
 * condition would reject, so it has to pass before. An unknown free margin likewise has to pass
 * before it is compared.
 */
const hasEnoughMargin = ({ order, isReducing, freeMargin, requiredMargin }: Facts) =>
  !order.leverage ||
  isReducing ||
  freeMargin === null ||
  (freeMargin > 0 && requiredMargin > 0 && freeMargin >= requiredMargin)

/** Many pairs have no minimum. */
const reaches = (value: number, minimum?: number | string | null) =>
  minimum === undefined || minimum === null || (value > 0 && value >= Number(minimum))

/**
 * What differs between the trailing stop of the order and that of its close order; the limits
 * themselves are shared.
 */
type Offset = Pick<Rule, 'field'> & {
  readonly applies: (order: TradeDetails) => boolean
  readonly read: (order: TradeDetails) => readonly [deviation: number | undefined, unit: TrailingUnit]
  readonly events: readonly [tooSmall: string, tooLarge: string]
}

/** How far a stop may trail behind the price. */
const createOffsetRules = ({
  field,
  applies,
  read,
  events: [tooSmall, tooLarge],
}: Offset): readonly Rule[] => [
  {
    field,
    key: 'trailingStop.min',
    event: tooSmall,
    // In the quote asset the distance must be at least a thousandth of the price: at a price of
    // 50,000 that is 50. In per cent, anything above zero will do.
    passes: ({ order }) => {
      const [deviation = 0, unit] = read(order)
      if (!applies(order)) return true
      return unit === 'quote_currency'
        ? new NumberValue(deviation).multiply(1000).gte(order.price)
        : deviation > 0
    },
  },
  {
    field,
    key: 'trailingStop.max',
    event: tooLarge,
    // In the quote asset the distance must stay below half the price, so below 25,000 at a price
    // of 50,000. In per cent it must stay below 50.1.
    passes: ({ order }) => {
      // A missing distance counts as 0. It fails the minimum, which comes first in the group, so
      // that is the failure the user is told.
      const [deviation = 0, unit] = read(order)
      if (!applies(order)) return true
      return unit === 'quote_currency' ? deviation < order.price / 2 : deviation < 50.1
    },
  },
]

/** In the order in which their failures are told. Of the rules in one group, only the first failure counts. */
const RULES: readonly (readonly Rule[])[] = [
  [
    {
      field: 'amount',
      key: 'amount.belowMinimum',
      event: 'below minimum',
      // Reducing orders are exempt, so that a remainder smaller than the minimum can still be
      // closed.
      passes: ({ order, pair, isReducing }) => isReducing || reaches(order.amount, pair?.min_lot),
    },
  ],
  [
    {
      field: 'total',
      key: 'amount.overMargin',
      event: 'over available margin',
      passes: hasEnoughMargin,
    },
  ],
  [
    {
      // Names the side that runs short, in step with the asset that `hasEnoughBalance` compares.
      field: ({ tradeType }) => (tradeType === 'buy' ? 'total' : 'amount'),
      key: 'amount.overBalance',
      event: 'over balance',
      passes: hasEnoughBalance,
    },
  ],
  [
    {
      field: 'total',
      key: 'total.costMinimum',
      event: 'cost minimum',
      passes: ({ order, pair, isReducing }) => isReducing || reaches(order.total, pair?.min_cost),
    },
  ],
  [
    {
      field: 'total',
      key: 'total.belowMinimum',
      // Applies only when the volume is sent in the quote asset. Such an order fails while that
      // asset is unknown, unlike the minimums of the pair, which pass when they are missing.
      passes: ({ order, quoteAsset, isVolumeInQuote }) =>
        !isVolumeInQuote || (!!quoteAsset && reaches(order.total, quoteAsset.min_lot)),
    },
  ],
  [
    {
      field: 'displayVolume',
      key: 'displayVolume.aboveMinAmount',
      event: 'display volume',
      // The visible part must be more than a fifteenth of the amount: for 15 it has to exceed 1.
      // It must also exceed the smallest lot, and being equal isn't enough.
      passes: ({ order: { orderType, amount, displayVolume = 0 }, pair }) =>
        orderType !== 'iceberg' ||
        (new NumberValue(displayVolume).multiply(15).gt(amount) &&
          displayVolume > Number(pair?.min_lot ?? 0)),
    },
    {
      field: 'displayVolume',
      key: 'displayVolume.belowAmount',
      event: 'display volume',
      // Showing the whole amount is allowed, showing more is not.
      passes: ({ order: { orderType, amount, displayVolume = 0 } }) =>
        orderType !== 'iceberg' || displayVolume <= amount,
    },
  ],
  [
    {
      field: 'timeInForce',
      key: 'timeInForce.past',
      event: 'expiration in the past',
      // Compares with the time of the exchange, since the clock of the device may differ. An end
      // at this very moment counts as past.
      passes: ({ order: { expireTime } }) => !expireTime || expireTime.getTime() > getExchangeTime(),
    },
    {
      field: 'timeInForce',
      key: 'timeInForce.postOnly',
      event: 'post only and immediate',
      // An order can't both insist on waiting in the book and refuse to wait.
      passes: ({ order }) => !order.postOnly || !order.ioc,
    },
  ],
  createOffsetRules({
    field: 'trailingStop',
    applies: order => order.orderType === 'trailing-stop',
    read: order => [order.trailingStopMaxDeviation, order.trailingStopDeviationUnit],
    events: ['trailing stop', 'trailing stop'],
  }),
  createOffsetRules({
    field: 'closeTrailingStop',
    // Looks at the close order, whatever the type of the order itself is.
    applies: order => order.closingCondition.orderType === 'trailing-stop',
    read: order => [order.closeTrailingStopMaxDeviation, order.closeTrailingStopDeviationUnit],
    events: ['conditional close trailing stop', 'conditional trailing stop'],
  }),
]

/**
 * What keeps the exchange from taking the order: texts for its fields, and names for analytics. One that replaces another may
 * spend what that one has `held`.
 */
export const checkOrder = (order: TradeDetails, state: RootState, held: NumberInput = 0) => {
  // Gathered once, so that all rules judge the same state.
  const facts = gatherFacts(order, state, held)
  // `find` stops at the first failure of a group, and a group without one adds nothing, as
  // `flatMap` flattens the empty list away.
  const failures = RULES.flatMap(group => group.find(rule => !rule.passes(facts)) ?? [])
  // Groups can blame the same field: too little margin and a cost below the minimum both land on
  // `total`. Their texts are appended in the order of the rules, so neither overwrites the other.
  const errors: OrderFormErrors = failures.reduce<OrderFormErrors>((all, { field, key }) => {
    const name = typeof field === 'function' ? field(order) : field
    return { ...all, [name]: [...(all[name] ?? []), `CreateTrade.inlineErrors.${key}`] }
  }, {})
  // A failure without an event name still shows its text but is left out for analytics.
  return { errors, events: failures.flatMap(({ event }) => event ?? []) }
}
