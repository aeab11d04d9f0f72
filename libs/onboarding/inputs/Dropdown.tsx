import { ChevronDown } from '@veltra/design/icons/ChevronDown'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import type { DropdownOption } from '../routes'
import { ChoiceCard } from './ChoiceCard'
import type { GroupPosition } from '@veltra/design/groupPosition'

export interface DropdownProps {
  options: readonly DropdownOption[]
  selectedOption?: DropdownOption
  /** Of the screen with the options. */
  title: string
  searchable?: boolean
  /** Shows while nothing is selected. */
  placeholder?: string
  accessibilityLabel?: string
  groupPosition?: GroupPosition
}

/** Opens a screen with all options, of which each names the screen that gets the choice. */
export const Dropdown = ({
  options,
  selectedOption,
  title,
  searchable,
  placeholder,
  accessibilityLabel = title,
  groupPosition,
}: DropdownProps) => {
  const { navigate } = useNavigation()
  return (
    <ChoiceCard
      name={accessibilityLabel}
      text={selectedOption?.label ?? placeholder}
      icon={ChevronDown}
      groupPosition={groupPosition}
      onPress={() => navigate(Routes.DropdownOptionsPanel, { title, options, searchable })}
    />
  )
}
