import { useTranslation } from 'react-i18next'
import { useDispatch, useSelector, useStore } from 'react-redux'
import { ErrorState } from '@veltra/common-components/empty-states'
import { useEffectOnce } from '@veltra/common-components/hooks/useEffectOnce'
import { Button } from '@veltra/design/button'
import { Layout } from '@veltra/design/layout'
import { LoadingSpinner } from '@veltra/design/loading'
import { Screen } from '@veltra/design/screen'
import type { RootState } from '@veltra/framework/state'
import { useLeaveScreen } from '@veltra/navigation/useLeaveScreen'
import { haveDocumentsFailedSelector } from '@veltra/onboarding/state/documentSelectors'
import { getDocuments } from '@veltra/onboarding/state/verificationActions'
import { verificationStatusSelector } from '@veltra/onboarding/verification'
import { loadAccountProfile, loadAccountSettings } from '@veltra/user-account/actions'
import { hasAccountFailedSelector } from '@veltra/user-account/identity'
import { useVerificationDeeplinking } from './useVerificationDeeplinking'

/** Where links into the verification wait until it is known which of its steps comes next. */
export const VerificationDeeplinkView = () => {
  const { t } = useTranslation()
  const dispatch = useDispatch()
  const { getState } = useStore<RootState>()
  const leave = useLeaveScreen()
  const hasAccountFailed = useSelector(hasAccountFailedSelector)
  const hasFailed = useSelector(haveDocumentsFailedSelector) || hasAccountFailed

  const load = () => [loadAccountProfile(), loadAccountSettings(), getDocuments()].forEach(dispatch)
  useEffectOnce(() => {
    if (verificationStatusSelector(getState()) === 'notLoaded') load()
  })
  useVerificationDeeplinking()
  return (
    <Screen header={<Screen.NavBar onClose={leave} />}>
      <Layout flex align="center" justify="center" gap={5} spacingHorizontal={7}>
        {hasFailed ? (
          <>
            <ErrorState copy={t('Components.listState.failed')} />
            <Button emphasis="medium" size="md" text={t('Components.listState.retry')} onPress={load} />
          </>
        ) : (
          <LoadingSpinner />
        )}
      </Layout>
    </Screen>
  )
}
