import { useTranslation } from 'react-i18next'
import { useDispatch, useSelector } from 'react-redux'
import { setVerificationFlowOrigin } from '@veltra/app-shared/appState/actions'
import { BottomSheet, useBottomSheetRef } from '@veltra/common-components/bottom-sheet'
import { useEffectOnce } from '@veltra/common-components/hooks/useEffectOnce'
import { Button } from '@veltra/design/button'
import { Text } from '@veltra/design/text'
import type { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useParams } from '@veltra/navigation/useParams'
import { useVerifyButton } from '@veltra/onboarding/useVerifyButton'
import { verificationStatusSelector, type VerificationStatus } from '@veltra/onboarding/verification'

const REQUIRED = 'additionalVerificationRequired'
const PENDING = 'verificationPending'

/** How the keys of the texts begin. */
const TEXTS: Partial<Record<VerificationStatus, { about: string; button: string }>> = {
  actionRequired: { about: REQUIRED, button: REQUIRED },
  failed: { about: REQUIRED, button: 'verificationPendingFailed' },
  pending: { about: PENDING, button: 'verificationPendingFailed' },
}

/** There is nothing to say, and an empty panel would take all presses. */
const Leave = () => {
  const { canGoBack, goBack } = useNavigation()
  useEffectOnce(() => void (canGoBack() && goBack()))
  return null
}

/** Some ways to deposit are only for who is verified. */
export const DepositMethodEmptyStateAdditionalVerificationPanel = () => {
  const { t } = useTranslation()
  const dispatch = useDispatch()
  const { depositMethod } = useParams<Routes.DepositMethodEmptyStateAdditionalVerificationPanel>()
  const { onVerifyPress } = useVerifyButton()
  const sheet = useBottomSheetRef()
  const status = useSelector(verificationStatusSelector)
  const texts = status && TEXTS[status]
  if (!texts) return <Leave />

  const verify = () => {
    dispatch(setVerificationFlowOrigin('funding'))
    sheet.current?.leadOn(onVerifyPress)
  }
  return (
    <BottomSheet ref={sheet} title={t(`Funding.emptyState.${texts.about}Title`, { depositMethod })}>
      <Text tone="neutral" textAlign="center">
        {t(`Funding.emptyState.${texts.about}Subtitle`)}
      </Text>
      <Button spacingTop={6} text={t(`Funding.emptyState.${texts.button}ButtonTitle`)} onPress={verify} />
    </BottomSheet>
  )
}
