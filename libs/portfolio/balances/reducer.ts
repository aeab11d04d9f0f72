import { createReducer, storePayload } from '@veltra/framework/createReducer'
import { hasFields, isListOf, isOptional, isNumber, isText } from '@veltra/framework/kinds'
import { persistReducer } from '@veltra/framework/persist'
import { signOut } from '@veltra/framework/signOut'
import * as actions from './actions'
import type { BalancesState } from './state'

/** In seconds, as the exchange tells the time. */
const DAY = 86_400

const SETTINGS = { portfolioChartType: 'balance', showAllAssets: true } as const

const INITIAL_STATE: BalancesState = Object.freeze({
  ...SETTINGS,
  userNftOffers: Object.freeze({}),
  userNftBalances: null,
  userNftError: null,
  nftTotalAmount: 0,
  transferStatuses: Object.freeze({}),
  sentTransfers: Object.freeze([]),
})

const reducer = createReducer<BalancesState>(INITIAL_STATE, on => [
  on(actions.applySettings, (state, { payload }) => ({ ...state, ...payload.values })),
  on(actions.setUserNftOffers, storePayload),
  on(actions.setUserNftWallet, storePayload),
  on(actions.setUserNftWalletError, (state, { error }) => ({ ...state, userNftError: error })),
  on(actions.setTransferStatuses, (state, { payload: { wallet, statuses } }) => ({
    ...state,
    transferStatuses: { ...state.transferStatuses, [wallet]: statuses },
  })),
  on(actions.transferSent, (state, { payload: { transfer } }) => ({
    ...state,
    sentTransfers: [
      ...state.sentTransfers.filter(
        ({ record: { id, time } }) =>
          id !== transfer.record.id && Number(transfer.record.time) - Number(time) < DAY,
      ),
      // It may have arrived before its own answer.
      { ...state.sentTransfers.find(({ record }) => record.id === transfer.record.id), ...transfer },
    ],
  })),
  on(actions.transfersArrived, (state, { payload: { ids } }) => ({
    ...state,
    sentTransfers: state.sentTransfers.map(transfer =>
      ids.includes(transfer.record.id) ? { ...transfer, hasArrived: true } : transfer,
    ),
  })),
  on(signOut, state => ({ ...state, ...SETTINGS })),
])

export const balancesReducer = persistReducer<BalancesState>(
  {
    key: 'BalancesReducer',
    // A reload and other tabs have to know what is in no wallet at the moment.
    whitelist: ['showAllAssets', 'portfolioChartType', 'sentTransfers'],
    // It says what the page in front shows.
    ofThisTab: ['portfolioChartType'],
    kinds: {
      sentTransfers: isListOf(
        hasFields({
          record: hasFields({ id: isText, ref_id: isText, asset: isText, amount: isText }),
          balanceBefore: isOptional(isNumber),
        }),
      ),
    },
  },
  reducer,
)
