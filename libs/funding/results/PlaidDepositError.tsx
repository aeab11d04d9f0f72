import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import { useDispatch, useSelector } from 'react-redux'
import { config } from '@veltra/app-shared/config'
import { useAndroidBackButton } from '@veltra/app-shared/hooks/useAndroidBackButton'
import { recordError } from '@veltra/app-shared/recordError'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { GenericErrorScreen } from '@veltra/common-components/empty-states/GenericErrorScreen'
import { useEffectOnce } from '@veltra/common-components/hooks/useEffectOnce'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { isRouteInState } from '@veltra/navigation/navigationService'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useParams } from '@veltra/navigation/useParams'
import { openSupportService } from '@veltra/support/openSupportService'
import { accountIibanSelector } from '@veltra/user-account/identity'
import { explainRefusal } from '../explainRefusal'
import { loadPlaidLinkToken, setError } from '../plaidEU/actions'
import { plaidErrorSelector } from '../plaidEU/selectors'

/** Each kind of failure leads back to the step at which the user can try again. */
const KINDS = {
  bankConfirmation: { event: 'Plaid: Bank confirmation error', step: Routes.PlaidBankSelect },
  canceled: { event: 'Plaid: Cancelled error', step: Routes.FiatInputAmount },
  connection: { event: 'Plaid: Connection error', step: Routes.PlaidConfirmation },
} as const

const learnMore = () =>
  void openSupportService.openArticle(config.VELTRA_SUPPORT_PLAID_ARTICLE_ID ?? '').catch(recordError)

/** A payment from a bank in Europe has failed. */
export const PlaidDepositError = () => {
  const { t } = useTranslation()
  const dispatch = useDispatch()
  const { navigate, goBack } = useNavigation()
  const { type, ...params } = useParams<Routes.PlaidDepositError>()
  const { amount, assetId, institutionId, institutionName } = params
  const { event, step } = KINDS[type]
  const action = loadPlaidLinkToken.type
  const [error] = useState(useParameterizedSelector(plaidErrorSelector, { action }))
  const paymentReference = useSelector(accountIibanSelector)

  useEffectOnce(() => {
    const tracked = { amount, assetId, institutionId, institutionName }
    if (error) {
      trackEvent(event, { ...tracked, error: error.value, ...(paymentReference && { paymentReference }) })
    }
    // The review would lead here again.
    dispatch(setError(action))
  })

  const close = () => {
    if (!isRouteInState(step)) return goBack()
    if (step === Routes.PlaidBankSelect) return navigate(step, { assetId })
    if (step === Routes.FiatInputAmount) return navigate(step, { assetId, institutionId, institutionName })
    // All that was reviewed, as a step is shown with nothing but what it is given.
    navigate(step, params)
  }
  useAndroidBackButton(() => {
    close()
    return true
  })

  const ok = { text: t('Shared.ok'), emphasis: 'high' as const, onPress: close }
  const more = { text: t('Shared.learnMore'), emphasis: 'medium' as const, onPress: learnMore }
  return (
    <GenericErrorScreen
      title={t(`Funding.plaid.error.${type}Title`)}
      description={explainRefusal(error, `Funding.plaid.error.${type}Body`)}
      actions={type === 'bankConfirmation' ? [more, ok] : [ok]}
    />
  )
}
