import { useTranslation } from 'react-i18next'
import { Button } from '@veltra/design/button'
import { SwipeToConfirm } from '@veltra/design/swipe-to-confirm'
import type { ConfirmationStatus } from '../hooks/useConfirmation'

interface ConfirmActionProps {
  status: ConfirmationStatus['name']
  /** Nobody knows yet whether the order would sweep the book. */
  isChecking: boolean
  /** It would, or nobody can tell. */
  isRisky: boolean
  onConfirm: () => void
  onDone: () => void
}

const ENDS: readonly ConfirmationStatus['name'][] = ['created', 'edited', 'unfilled', 'rejected']

/** What the user can do about the order as it stands. */
export const ConfirmAction = ({ status, isChecking, isRisky, onConfirm, onDone }: ConfirmActionProps) => {
  const { t } = useTranslation()
  const isSending = status === 'sending'
  if (ENDS.includes(status)) {
    return <Button text={t('Shared.done')} onPress={onDone} testID="OrderConfirmationDone" />
  }
  if (isRisky) {
    return (
      <Button
        text={t('CreateTrade.OrderConfirmation.fatFinger.proceedAnyway')}
        tone="negative"
        emphasis="medium"
        disabled={isSending}
        loading={isSending}
        onPress={onConfirm}
        isBinding
      />
    )
  }
  if (status === 'verifying-2fa') return null
  return (
    <SwipeToConfirm
      text={t('Shared.swipeToConfirm')}
      isLoading={isSending || isChecking}
      onComplete={onConfirm}
    />
  )
}
