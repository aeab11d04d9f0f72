/*
 * Draws one language as a pressable list row and hands its value, not its visible text, to
 * onSelect, leaving selection to the parent.
 */
import { ListItem } from '@veltra/design/list-item'

interface Props {
  text: string
  value: string
  selected: boolean
  showDivider: boolean
  onSelect: (value: string) => void
}

export const LanguageListItem = ({ text, value, selected, showDivider, onSelect }: Props) => (
  <ListItem selected={selected} showDivider={showDivider} onPress={() => onSelect(value)}>
    <ListItem.Left>
      <ListItem.LeftPrimaryLabel>{text}</ListItem.LeftPrimaryLabel>
    </ListItem.Left>
  </ListItem>
)
