import { DismissButton } from '../icon-button'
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
}: Props) => (
  <DismissButton
    tone={tone}
    spacingStart={spacingStart}
    onPress={isNotificationPressable ? pressAlone(onDismiss) : onDismiss}
  />
)
