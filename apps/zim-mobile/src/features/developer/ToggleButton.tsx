import { Button } from '@veltra/design/button'
import { ArrowDown } from '@veltra/design/icons/ArrowDown'
import { ArrowTop } from '@veltra/design/icons/ArrowTop'

interface ToggleButtonProps {
  text: string
  isExpanded: boolean
  onPress: () => void
}

/** Shows and hides what stands below it. */
export const ToggleButton = ({ isExpanded, ...props }: ToggleButtonProps) => (
  <Button
    {...props}
    emphasis="medium"
    size="sm"
    alignSelf="start"
    iconEnd={isExpanded ? ArrowTop : ArrowDown}
    accessibilityState={{ expanded: isExpanded }}
  />
)
