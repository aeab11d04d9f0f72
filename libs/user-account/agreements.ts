/*
 * Remembers which terms were accepted on this device. Each action carries a boolean that the
 * reducer copies into the matching field, and the persisted reducer keeps both fields across
 * restarts.
 */
import { createAction } from '@veltra/framework/createAction'
import { createReducer } from '@veltra/framework/createReducer'
import { persistReducer, type PersistRecord } from '@veltra/framework/persist'
import { signOut } from '@veltra/framework/signOut'

/** The terms that a user of this device has accepted. */
export interface UserState {
  readonly tradingAgreementAgreed: boolean
  readonly bitcoinLightningAgreementAgreed: boolean
}

declare module '@veltra/framework/state' {
  interface RootState {
    user: UserState & PersistRecord
  }
}

export const setTradingAgreement = createAction('USER/SET_TRADING_AGREEMENT', (isAgreed: boolean) => isAgreed)
export const setBitcoinLightningAgreement = createAction(
  'USER/SET_BITCOIN_LIGHTNING_AGREEMENT',
  (isAgreed: boolean) => isAgreed,
)

/**
 * Names the stored record, so agreements stored under another key would not be found again.
 */
export const USER_REDUCER_KEY = 'UserReducer'

export const INITIAL_STATE: UserState = Object.freeze({
  tradingAgreementAgreed: false,
  bitcoinLightningAgreementAgreed: false,
})

/**
 * Signing out spreads the state instead of returning `INITIAL_STATE`, because that would also drop
 * the Lightning agreement.
 */
const reducer = createReducer(INITIAL_STATE, on => [
  on(setTradingAgreement, (state, { payload }) => ({ ...state, tradingAgreementAgreed: payload })),
  on(setBitcoinLightningAgreement, (state, { payload }) => ({
    ...state,
    bitcoinLightningAgreementAgreed: payload,
  })),
  on(signOut, state => ({ ...state, tradingAgreementAgreed: false })),
])

/**
 * Only fields named in the whitelist are stored; a new field of `UserState` has to be added here
 * to outlast a restart.
 */
export const UserReducer = persistReducer<UserState>(
  { key: USER_REDUCER_KEY, whitelist: ['tradingAgreementAgreed', 'bitcoinLightningAgreementAgreed'] },
  reducer,
)
