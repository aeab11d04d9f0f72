import { createSelector } from 'reselect'
import { isSMv2FeatureFlagEnabledSelector } from '@veltra/app-shared/flags/featureSelectors'
import { getLoading } from '@veltra/framework/loading'
import type { RootState } from '@veltra/framework/state'
import { AppQuoteCurrencies } from '@veltra/market-data/pairs/viewablePairs'
import { marginGetUserFlags } from './actions'

export const marginEcpStatusSelector = ({ margin }: RootState) => margin.ecpStatus
export const marginHasAccountSelector = ({ margin }: RootState) => margin.marginAccount
export const marginIsEligibleSelector = ({ margin }: RootState) => margin.marginEligible
export const marginIsEnabledSelector = ({ margin }: RootState) => margin.marginEnabled
export const marginIsRestrictedSelector = ({ margin }: RootState) => margin.marginRestricted
export const marginIsWithdrawalEligibleSelector = ({ margin }: RootState) => margin.marginWithdrawalEligible
export const marginUserRefCurrencySelector = ({ margin }: RootState) => margin.refCurrency
export const marginTierSelector = ({ margin }: RootState) => margin.tier
export const marginAllowedCurrenciesSelector = ({ margin }: RootState) => margin.allowedCurrencies
export const isSMv2EnabledForUserSelector = ({ margin }: RootState) => margin.smv2Enabled

const rulesLoading = (state: RootState) => getLoading(state, marginGetUserFlags)

/** Whether nobody knows yet by which rules the user trades on margin. */
export const areMarginRulesUnknownSelector = (state: RootState) =>
  isSMv2FeatureFlagEnabledSelector(state) && !rulesLoading(state).isDone
export const areMarginRulesMissingSelector = (state: RootState) =>
  areMarginRulesUnknownSelector(state) && rulesLoading(state).hasFailed

/** Whether the user trades on margin by the newer rules: without a choice of leverage. */
export const isSMv2EnabledSelector = (state: RootState) =>
  isSMv2FeatureFlagEnabledSelector(state) && isSMv2EnabledForUserSelector(state)

export const marginIsUserMarginCertifiedSelector = (state: RootState) =>
  marginEcpStatusSelector(state) === 'EligibleCertified'
export const marginIsMarginActiveSelector = (state: RootState) =>
  marginIsEnabledSelector(state) &&
  marginIsEligibleSelector(state) &&
  marginIsUserMarginCertifiedSelector(state)
export const marginIsSMv2MarginActiveSelector = (state: RootState) =>
  isSMv2EnabledSelector(state) && marginIsMarginActiveSelector(state)

/** The currencies in which the user may have margin counted, each with its asset, in the order of the exchange. */
export const marginCurrencyOptionsSelector = createSelector(
  [AppQuoteCurrencies, marginAllowedCurrenciesSelector],
  (currencies, allowed): Readonly<Record<string, string>> =>
    Object.fromEntries(
      allowed.flatMap(currency => {
        const asset = currencies[currency]
        return asset ? [[currency, asset]] : []
      }),
    ),
)
