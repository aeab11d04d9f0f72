import { useRef, useState } from 'react'
import { useUnmount } from '@veltra/common-components/hooks/useUnmount'
import {
  ANIMATION_DURATION,
  Selector,
  SelectorGroup,
  type SelectorProps,
} from '@veltra/common-components/selector'

interface OnboardingSelectListProps<Value> extends Pick<SelectorProps, 'labelPropsOverride'> {
  options: readonly { readonly value: Value; readonly label: string }[]
  onSelect: (value: Value) => void
  /** What follows from the choice is under way. */
  isLoading?: boolean
  /** The choice is marked by itself, and told once its mark has come. */
  isAnimated?: boolean
  /** What is marked, where the list doesn't decide it. */
  selectedOptionOverride?: Value
}

/** One choice of several, which leads on at once. */
export const OnboardingSelectList = <Value extends string | number>({
  options,
  onSelect,
  isLoading = false,
  isAnimated = true,
  selectedOptionOverride,
  labelPropsOverride,
}: OnboardingSelectListProps<Value>) => {
  const [pressed, setPressed] = useState<Value>()
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined)
  useUnmount(() => clearTimeout(timer.current))

  const selected = selectedOptionOverride ?? pressed
  const press = (value: Value) => {
    if (isAnimated) setPressed(value)
    clearTimeout(timer.current)
    timer.current = setTimeout(() => onSelect(value), isAnimated ? ANIMATION_DURATION : 0)
  }
  return (
    <SelectorGroup>
      {options.map(({ value, label }) => (
        <Selector
          key={value}
          label={label}
          isSelected={value === selected}
          isLoading={isLoading && value === selected}
          labelPropsOverride={labelPropsOverride}
          onPress={() => press(value)}
        />
      ))}
    </SelectorGroup>
  )
}
