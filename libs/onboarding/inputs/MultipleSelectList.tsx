import { Selector, SelectorGroup } from '@veltra/common-components/selector'

interface MultipleSelectListProps {
  /** The labels of the choices. */
  data: readonly string[]
  selectedData: readonly string[]
  /** Gets the label whose mark changes. */
  onSelect: (label: string) => void
}

/** Any number of choices. */
export const MultipleSelectList = ({ data, selectedData, onSelect }: MultipleSelectListProps) => (
  <SelectorGroup>
    {data.map(label => (
      <Selector
        key={label}
        hasBox
        label={label}
        isSelected={selectedData.includes(label)}
        onPress={() => onSelect(label)}
      />
    ))}
  </SelectorGroup>
)

export { MultipleSelectList as AccountClosureMultipleSelectList }
