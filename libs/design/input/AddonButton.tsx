import { IconButton, type IconButtonProps } from '../icon-button'

/** A control at the end of a field. */
export const AddonButton = (props: Pick<IconButtonProps, 'icon' | 'accessibilityLabel' | 'onPress'>) => (
  <IconButton {...props} emphasis="none" size="sm" tone="neutral" hitSlop={12} spacingStart={3} />
)
