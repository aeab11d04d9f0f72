import type { ReactNode } from 'react'
import { Selector, type SelectorProps } from '@veltra/common-components/selector'

interface SelectableRowProps<Value> extends Pick<SelectorProps, 'hasBox'> {
  title: string
  value: Value
  selected?: boolean
  onSelect: (value: Value) => void
  /** What the choice asks for further. */
  children?: ReactNode
}

const ALL_LINES = { numberOfLines: undefined }

/** One answer of a question, however long it is. */
export const SelectableRow = <Value,>({
  title,
  value,
  selected = false,
  hasBox,
  onSelect,
  children,
}: SelectableRowProps<Value>) => (
  <>
    <Selector
      label={title}
      isSelected={selected}
      hasBox={hasBox}
      labelPropsOverride={ALL_LINES}
      onPress={() => onSelect(value)}
    />
    {children}
  </>
)
