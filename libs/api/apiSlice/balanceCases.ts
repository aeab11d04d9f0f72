/*
 * Handles the actions that change balances, trade balances and trade volume in the API state. A
 * fetch only raises the loading flag; the data arrives later through a store or an update, which
 * also clears the mark that asked for it.
 */
import { on } from '@veltra/framework/createReducer'
import * as balances from './actions/balances'
import { storeTradeBalance } from './actions/tradeBalances'
import { storeTradeVolume } from './actions/tradeVolume'
import { mergeDeep } from './mergeDeep'
import type { ApiState } from './state'

/**
 * Copies the marks and lowers one: with balances and tradeVolume both true, the name "balances"
 * leaves only tradeVolume true.
 */
const withoutMark = ({ dataRequiringUpdate }: ApiState, name: keyof ApiState['dataRequiringUpdate']) => ({
  ...dataRequiringUpdate,
  [name]: false,
})

/**
 * Storing replaces both balance records and ends the loading, while an update merges into them and
 * leaves the loading flag as it is. A failed fetch doesn't lower the mark, so the balances still
 * count as stale.
 */
export const balanceCases = [
  on(balances.fetch, (state: ApiState) => ({ ...state, balancesLoading: true, balancesError: null })),
  on(balances.fetchError, (state: ApiState, { payload: { error } }) => ({
    ...state,
    balancesLoading: false,
    balancesError: error,
  })),
  on(balances.store, (state: ApiState, { payload: { fiatBalances, cryptoBalances } }) => ({
    ...state,
    fiatBalances,
    cryptoBalances,
    balancesLoading: false,
    balancesError: null,
    balancesWebSocketsHaveLoaded: true,
    dataRequiringUpdate: withoutMark(state, 'balances'),
  })),
  on(balances.updateBalances, (state: ApiState, { payload }) => ({
    ...state,
    fiatBalances: mergeDeep(state.fiatBalances, payload.fiatBalances),
    cryptoBalances: mergeDeep(state.cryptoBalances, payload.cryptoBalances),
    balancesError: null,
    balancesWebSocketsHaveLoaded: true,
    dataRequiringUpdate: withoutMark(state, 'balances'),
  })),
  on(balances.updateCanadaRALimit, (state: ApiState, { payload }) => ({
    ...state,
    canadaRemainingAcquisitionLimit: payload.canadaRal,
  })),
  on(storeTradeBalance, (state: ApiState, { payload: { asset, tradeBalance } }) => ({
    ...state,
    tradeBalances: { ...state.tradeBalances, [asset]: tradeBalance },
    dataRequiringUpdate: withoutMark(state, 'tradeBalances'),
  })),
  // The fees of the pairs that were asked for earlier stay. Those of one pair go together: the highest tier has no next.
  on(storeTradeVolume, (state: ApiState, { payload }) => ({
    ...state,
    tradeVolume: {
      ...payload.tradeVolume,
      fees: { ...state.tradeVolume?.fees, ...payload.tradeVolume.fees },
      fees_maker: { ...state.tradeVolume?.fees_maker, ...payload.tradeVolume.fees_maker },
    },
    dataRequiringUpdate: withoutMark(state, 'tradeVolume'),
  })),
]
