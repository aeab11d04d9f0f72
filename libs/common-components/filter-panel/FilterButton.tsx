import { Button } from '@veltra/design/button'
import { Filter } from '@veltra/design/icons/Filter'

interface FilterButtonProps {
  /** What it opens. */
  label: string
  /** How many filters are set; empty for none. */
  count: string
  disabled?: boolean
  onPress: () => void
}

/** Opens the filters of a list, and tells how many of them are set. */
export const FilterButton = ({ label, count, disabled, onPress }: FilterButtonProps) => (
  <Button
    size="xs"
    emphasis="medium"
    tone="neutral"
    iconLeft={Filter}
    text={count}
    accessibilityLabel={count ? `${label} ${count}` : label}
    disabled={disabled}
    onPress={onPress}
  />
)
