import { pascalCase } from 'es-toolkit/string'
import { createReducer } from '@veltra/framework/createReducer'
import { persistReducer } from '@veltra/framework/persist'
import {
  marginSetRefCurrencies,
  marginSetUserFlags,
  marginUpdateUserFlagsSuccess,
  type MarginSettings,
} from './actions'

export interface MarginState extends MarginSettings {
  /** The certification as an eligible contract participant: "EligibleCertified". */
  readonly ecpStatus: string
  readonly marginAccount: boolean
  readonly marginEligible: boolean
  readonly marginRestricted: boolean
  readonly marginWithdrawalEligible: boolean
  readonly smv2Enabled: boolean
  readonly tier: number
  /** In which margin can be counted. */
  readonly allowedCurrencies: readonly string[]
}

declare module '@veltra/framework/state' {
  interface RootState {
    margin: MarginState
  }
}

const INITIAL_STATE: MarginState = Object.freeze({
  ecpStatus: 'Unknown',
  marginAccount: false,
  marginEligible: false,
  marginEnabled: false,
  marginRestricted: false,
  marginWithdrawalEligible: false,
  refCurrency: null,
  smv2Enabled: false,
  tier: 0,
  allowedCurrencies: Object.freeze([]),
})

const reducer = createReducer<MarginState>(INITIAL_STATE, on => [
  on(marginSetUserFlags, ({ allowedCurrencies }, { payload: { flags } }) => ({
    allowedCurrencies,
    ecpStatus: pascalCase(flags.ecp_status ?? INITIAL_STATE.ecpStatus),
    marginAccount: flags.margin_account ?? false,
    marginEligible: flags.margin_eligible ?? false,
    marginEnabled: flags.margin_enabled ?? false,
    marginRestricted: flags.margin_restricted ?? false,
    marginWithdrawalEligible: flags.margin_withdrawal_eligible ?? false,
    refCurrency: flags.ref_currency ?? null,
    smv2Enabled: flags.smv2_enabled ?? false,
    tier: Number(flags.tier ?? 0),
  })),
  on(marginSetRefCurrencies, (state, { payload }) => ({ ...state, allowedCurrencies: payload.currencies })),
  on(marginUpdateUserFlagsSuccess, (state, { payload }) => ({ ...state, ...payload.flags })),
])

export const marginReducer = persistReducer<MarginState>({ key: 'MarginReducer', whitelist: [] }, reducer)
