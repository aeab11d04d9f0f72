import { useEffect } from 'react'
import { View } from 'react-native'
import { CircleIcon } from '@veltra/design/circle-icon'
import { WarningCircle } from '@veltra/design/icons/WarningCircle'
import { triggerHaptic } from '@veltra/platform/haptics'

export const OrderErrorIcon = () => {
  useEffect(() => triggerHaptic(['notificationError', 'reject']), [])
  return (
    <View testID="OrderErrorIcon">
      <CircleIcon icon={WarningCircle} size="lg" tone="negative" />
    </View>
  )
}
