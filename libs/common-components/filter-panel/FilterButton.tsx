import { Button, type ButtonProps } from '@veltra/design/button'
import { Filter } from '@veltra/design/icons/Filter'

interface FilterButtonProps extends Pick<
  ButtonProps,
  'size' | 'emphasis' | 'hitSlop' | 'disabled' | 'onPress'
> {
  /** What it opens. */
  label: string
  /** How many filters are set; empty for none. */
  count: string
}

/** Opens the filters of a list, and tells how many of them are set. */
export const FilterButton = ({ label, count, ...props }: FilterButtonProps) => (
  <Button
    size="xs"
    emphasis="medium"
    tone="neutral"
    iconLeft={Filter}
    text={count}
    accessibilityLabel={count ? `${label} ${count}` : label}
    {...props}
  />
)
