import { useTranslation } from 'react-i18next'
import { API_FUNDING_OUTCOME_UNKNOWN, translateApiErrorCode } from '@veltra/api/errorCodes'
import { useLeaveFlow } from '@veltra/navigation/useLeaveScreen'
import { showDialog } from '@veltra/platform/dialogs'
import { useNavigateToTransactionHistory } from './useNavigateToTransactionHistory'

/**
 * For money that may have moved although no answer came: gives what says so, and where to look. The flow closes first, so
 * that nobody sends it again from there.
 */
export const useTellUnknownOutcome = () => {
  const { t } = useTranslation()
  const leaveFlow = useLeaveFlow()
  const showHistory = useNavigateToTransactionHistory()
  return (title: string) => {
    leaveFlow()
    void showDialog({
      title,
      message: translateApiErrorCode(API_FUNDING_OUTCOME_UNKNOWN),
      buttons: [
        { text: t('Shared.close'), style: 'cancel' },
        { text: t('Portfolio.goToHistory'), onPress: showHistory },
      ],
    })
  }
}
