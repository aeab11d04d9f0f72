import { findReason, getApiErrorCode } from '@veltra/api/errorCodes'
import { ToastService } from '@veltra/common-components/toast'
import { CheckCircle } from '@veltra/design/icons/CheckCircle'
import { WarningCircle } from '@veltra/design/icons/WarningCircle'

interface ResultTexts {
  successToastTitle: string
  errorToastTitle: string
  errorToastText: string
}

export const showSuccess = ({ successToastTitle, errorToastTitle }: ResultTexts) => {
  ToastService.takeBack(errorToastTitle)
  ToastService.show({ tone: 'positive', title: successToastTitle, icon: CheckCircle })
}

export const showFailure = ({ errorToastTitle, errorToastText }: ResultTexts, error: unknown) =>
  ToastService.show({
    tone: 'negative',
    title: errorToastTitle,
    text: findReason(getApiErrorCode(error)) ?? errorToastText,
    icon: WarningCircle,
    about: errorToastTitle,
  })
