import { createAction } from '@veltra/framework/createAction'
import { createReducer } from '@veltra/framework/createReducer'
import { isListOf, isText } from '@veltra/framework/kinds'
import { persistReducer, type PersistRecord } from '@veltra/framework/persist'
import { signOut } from '@veltra/framework/signOut'
import type { RootState } from '@veltra/framework/state'

interface FundingState {
  /** The banks in Europe that the user has picked last, the latest first. */
  readonly plaidEULastSelectedInstitutionIds: readonly string[]
  /** What the user has typed as the amount of a deposit. */
  readonly depositAmount: string
}

declare module '@veltra/framework/state' {
  interface RootState {
    funding: FundingState & PersistRecord
  }
}

const MOST_INSTITUTIONS = 3

const INITIAL_STATE: FundingState = Object.freeze({
  plaidEULastSelectedInstitutionIds: [],
  depositAmount: '0',
})

export const saveSelectedInstitution = createAction(
  'FUNDING/PLAID_EU/SAVE_SELECTED_INSTITUTION',
  (institutionId: string) => ({ institutionId }),
)
export const setDepositAmount = createAction('FUNDING/DEPOSIT/SET_DEPOSIT_AMOUNT', (amount: string) => ({
  amount,
}))

const reducer = createReducer<FundingState>(INITIAL_STATE, on => [
  on(saveSelectedInstitution, (state, { payload: { institutionId } }) => ({
    ...state,
    plaidEULastSelectedInstitutionIds: [
      institutionId,
      ...state.plaidEULastSelectedInstitutionIds.filter(id => id !== institutionId),
    ].slice(0, MOST_INSTITUTIONS),
  })),
  on(setDepositAmount, (state, { payload }) => ({ ...state, depositAmount: payload.amount })),
  on(signOut, () => INITIAL_STATE),
])

export const fundingReducer = persistReducer<FundingState>(
  {
    key: 'FundingReducer',
    whitelist: ['plaidEULastSelectedInstitutionIds'],
    kinds: { plaidEULastSelectedInstitutionIds: isListOf(isText) },
  },
  reducer,
)

export const plaidEULastSelectedInstitutionIdsSelector = ({ funding }: RootState) =>
  funding.plaidEULastSelectedInstitutionIds
/** As it was typed, perhaps with a comma. */
export const depositAmountSelector = ({ funding }: RootState) => funding.depositAmount
/** The same as a decimal with a point: with it the screens begin that ask for the amount again. */
export const decimalDepositAmountSelector = (state: RootState) =>
  depositAmountSelector(state).replace(',', '.')
