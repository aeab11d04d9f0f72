import { View } from 'react-native'
import { WarningCircle } from '@veltra/design/icons/WarningCircle'
import { Notification } from '@veltra/design/notification'

interface OnboardingErrorProps {
  title?: string
  errorText?: string
  /** What the user can do about it. */
  linkText?: string
  onLinkPress?: () => void
}

/** Says what went wrong with a step, and takes no room as long as nothing has. */
export const OnboardingError = ({ title, errorText, linkText, onLinkPress }: OnboardingErrorProps) => {
  if (!title && !errorText) return null
  return (
    <View role="alert">
      <Notification
        tone="negative"
        icon={WarningCircle}
        title={title}
        text={errorText}
        spacingBottom={3}
        buttonPropsList={linkText && onLinkPress ? [{ text: linkText, onPress: onLinkPress }] : undefined}
      />
    </View>
  )
}
