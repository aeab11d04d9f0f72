import { createSelector } from 'reselect'
import { createFeatureFlagSelector } from '@veltra/app-shared/flags/createFeatureFlagSelector'
import { EMPTY_ARRAY } from '@veltra/app-shared/utils/emptyValues'
import { createLoadingSelector } from '@veltra/framework/loading'
import type { RootState } from '@veltra/framework/state'
import { createServiceMethodSelector } from '../deposits/selectors'
import { getOutcome } from '../results/getOutcome'
import { executePlaidUSDeposit } from './actions'
import type { PlaidAccountIds, PlaidBanksByStatus } from './reducer'

export const plaidUSDepositsEnabledSelector = createFeatureFlagSelector('plaidUSDeposits')
export const plaidUSDepositAddressSelector = createServiceMethodSelector(
  ({ plaidUS }) => plaidUS.depositAddress,
)
export const plaidUSAssetIdSelector = (state: RootState) => plaidUSDepositAddressSelector(state)?.asset
export const isPlaidUSAvailableSelector = (state: RootState) =>
  plaidUSDepositsEnabledSelector(state) && plaidUSDepositAddressSelector(state) !== undefined

// Linked banks

/** Nothing while they haven't loaded, or aren't offered. */
export const plaidBanksByStatusSelector = (state: RootState) =>
  plaidUSDepositsEnabledSelector(state) ? state.plaidUS.banksByStatus : undefined
export const activePlaidBanksSelector = (state: RootState): PlaidBanksByStatus['active'] =>
  plaidBanksByStatusSelector(state)?.active ?? EMPTY_ARRAY
export const hasActivePlaidBanksSelector = (state: RootState) => activePlaidBanksSelector(state).length > 0
export const needsUpdatePlaidBanksSelector = (state: RootState) =>
  plaidBanksByStatusSelector(state)?.needs_update
export const hasNeedsUpdatePlaidBanksSelector = (state: RootState) =>
  !!needsUpdatePlaidBanksSelector(state)?.length
export const allPlaidBanksSelector = createSelector(
  [activePlaidBanksSelector, needsUpdatePlaidBanksSelector],
  (active, needingUpdate = EMPTY_ARRAY) => [...active, ...needingUpdate],
)
export const hasPlaidAccountsSelector = (state: RootState) =>
  hasActivePlaidBanksSelector(state) || hasNeedsUpdatePlaidBanksSelector(state)

export const findPlaidBankByItemId = (banks: PlaidBanksByStatus | undefined, itemId: string | undefined) =>
  banks && [...banks.active, ...banks.needs_update].find(({ item_id }) => item_id === itemId)

export const logosByInstitutionIdSelector = ({ plaidUS }: RootState) => plaidUS.logosByInstitutionId
/** Null for a bank that has none, nothing for one that nobody has asked for. */
export const logoByInstitutionIdSelector = (state: RootState, { institutionId }: { institutionId: string }) =>
  logosByInstitutionIdSelector(state)[institutionId]

export const plaidBalancesByAccountIdSelector = ({ plaidUS }: RootState) => plaidUS.balancesByAccountId
export const balanceOfAccountSelector = (state: RootState, { accountId }: { accountId: string }) =>
  plaidBalancesByAccountIdSelector(state)[accountId]

// Where the money comes from

export const defaultPlaidDepositAccountIdsSelector = createSelector(
  [allPlaidBanksSelector],
  ([bank]): PlaidAccountIds | undefined =>
    bank?.accounts[0] && { institutionId: bank.institution_id, accountId: bank.accounts[0].account_id },
)
export const selectedDepositBankAccountIdsSelector = ({ plaidUS }: RootState) =>
  plaidUS.selectedDepositBankAccountIds
export const selectedPlaidDepositAccountIdsSelector = (state: RootState) =>
  selectedDepositBankAccountIdsSelector(state) ?? defaultPlaidDepositAccountIdsSelector(state)

/** Nothing when what the user has chosen is no longer linked: no other account is taken in its place. */
export const selectedBankAccountSelector = createSelector(
  [allPlaidBanksSelector, selectedPlaidDepositAccountIdsSelector],
  (banks, ids) => {
    const ofInstitution = banks.filter(({ institution_id }) => institution_id === ids?.institutionId)
    for (const bank of ofInstitution) {
      const account = bank.accounts.find(({ account_id }) => account_id === ids?.accountId)
      if (account) return { bank, account }
    }
    return undefined
  },
)

// Limits

export const plaidLimitsSelector = ({ plaidUS }: RootState) => plaidUS.limits
const concurrentSelector = (state: RootState) => plaidLimitsSelector(state)?.accountLimits?.concurrent
export const plaidUSMaxAccountsLimitSelector = (state: RootState) => concurrentSelector(state)?.max ?? 0
export const isPlaidUSMaxAccountsLimitReachedSelector = (state: RootState) =>
  concurrentSelector(state)?.max === concurrentSelector(state)?.used
export const plaidUSEffectiveDateEstimateSelector = (state: RootState) =>
  plaidLimitsSelector(state)?.effectiveDateEstimate
/** For so many days the money can't be withdrawn. */
export const plaidUSDynamicWithdrawalHoldDaysSelector = (state: RootState) =>
  plaidLimitsSelector(state)?.dynamicWithdrawalHoldDays ?? 7

// The deposit under way

export const executePlaidUSDepositLoadingSelector = createLoadingSelector(executePlaidUSDeposit)
export const plaidUSDepositResponseSelector = ({ plaidUS }: RootState) => plaidUS.depositRequestResponse
export const plaidUSDepositErrorSelector = ({ plaidUS }: RootState) => plaidUS.depositRequestError
export const plaidUSDepositOutcomeSelector = createSelector(
  [plaidUSDepositResponseSelector, plaidUSDepositErrorSelector],
  getOutcome,
)
