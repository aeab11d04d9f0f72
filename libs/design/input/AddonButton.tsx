import type { IconComponent } from '../icons/core/createIconComponent'
import { Touchable } from '../touchable'

/** A control at the end of a field. */
export const AddonButton = ({
  icon: Icon,
  accessibilityLabel,
  onPress,
}: {
  icon: IconComponent
  accessibilityLabel?: string
  onPress: () => void
}) => (
  <Touchable
    onPress={onPress}
    accessibilityLabel={accessibilityLabel}
    activeOpacity={0.6}
    hitSlop={12}
    spacingStart={3}
  >
    <Icon tone="neutral" size="sm" />
  </Touchable>
)
