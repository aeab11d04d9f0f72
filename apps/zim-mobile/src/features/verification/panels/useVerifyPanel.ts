import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import { useBottomSheetRef } from '@veltra/common-components/bottom-sheet'
import { useVerifyButton } from '@veltra/onboarding/useVerifyButton'
import { verificationStatusSelector } from '@veltra/onboarding/verification'

/** What a panel needs that leads to the verification. */
export const useVerifyPanel = () => {
  const { t } = useTranslation()
  const sheet = useBottomSheetRef()
  const status = useSelector(verificationStatusSelector)
  const { onVerifyPress, buttonTitle } = useVerifyButton()
  return {
    sheet,
    status,
    buttonTitle: t(buttonTitle),
    close: () => void sheet.current?.dismiss(),
    verify: () => sheet.current?.leadOn(onVerifyPress),
  }
}
