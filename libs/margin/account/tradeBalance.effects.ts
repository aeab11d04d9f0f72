import { ErrorActions, TradeBalancesActions } from '@veltra/api/apiSlice'
import { parseApiError } from '@veltra/api/errorCodes/parseApiError'
import { getTradesBalance } from '@veltra/api/operations/trades'
import { createLoadingStateEpic } from '@veltra/framework/createLoadingStateEpic'
import type { Effect } from '@veltra/framework/effects'
import type { RootState } from '@veltra/framework/state'
import { pairsSelector } from '@veltra/market-data/assets/selectors'

const CONTEXT = TradeBalancesActions.fetch.type

/** The exchange values the margin account in the quote asset of a pair. */
const findPair = (state: RootState, asset: string) => {
  const pair = pairsSelector(state).find(({ quote_asset }) => quote_asset === asset)
  return (pair?.base_asset ?? 'XBT') + asset
}

/** The state of the margin account, by the asset in which it is valued. */
const createTradeBalanceEffects = (getBalance: typeof getTradesBalance): readonly Effect[] =>
  [TradeBalancesActions.fetch, TradeBalancesActions.fetchDirect].map(trigger =>
    createLoadingStateEpic(
      trigger,
      ({ payload }, state) => getBalance({ query: { pair: findPair(state, payload.asset) } }),
      ({ data }, { payload }, state) => [
        TradeBalancesActions.storeTradeBalance(data.result, payload.asset),
        ...(state.api.apiErrors[CONTEXT] ? [ErrorActions.setApiError(CONTEXT)] : []),
      ],
      { onCatchError: error => ErrorActions.setApiError(CONTEXT, parseApiError(error), { isSilent: true }) },
    ),
  )

export const tradeBalanceEffects = createTradeBalanceEffects(getTradesBalance)
