import { useTranslation } from 'react-i18next'
import { dropSecondTap } from '@veltra/platform/secondTap'
import { IconButton } from '../icon-button'
import { CloseSmall } from '../icons/CloseSmall'
import type { SpacingProps } from '../styleUtils'
import { pressAlone } from './pressAlone'
import type { NotificationTone } from './styles'

type Props = Pick<SpacingProps, 'spacingStart'> & {
  tone: NotificationTone
  isNotificationPressable: boolean
  onDismiss: () => void
}

export const NotificationCloseButton = ({
  tone,
  isNotificationPressable,
  onDismiss,
  spacingStart = 5,
}: Props) => {
  const { t } = useTranslation()
  const dismiss = () => {
    dropSecondTap()
    onDismiss()
  }
  return (
    <IconButton
      icon={CloseSmall}
      emphasis="none"
      size="sm"
      tone={tone}
      spacingStart={spacingStart}
      accessibilityLabel={t('Shared.close')}
      onPress={isNotificationPressable ? pressAlone(dismiss) : dismiss}
    />
  )
}
