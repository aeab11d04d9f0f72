import { memo } from 'react'
import { Bank } from '@veltra/design/icons/Bank'
import { ListItem } from '@veltra/design/list-item'

interface BankListItemProps {
  id: string
  name: string
  subname?: string
  /** Gets the bank's full name too. */
  onPress: (id: string, label: string) => void
}

/** A bank to choose from a list. */
export const BankListItem = memo(({ id, name, subname, onPress }: BankListItemProps) => (
  <ListItem
    icon={<ListItem.CircleIcon icon={Bank} />}
    spacingBottom={4}
    onPress={() => onPress(id, [name, subname].filter(Boolean).join(' - '))}
  >
    <ListItem.Left>
      <ListItem.LeftPrimaryLabel>{name}</ListItem.LeftPrimaryLabel>
      {!!subname && <ListItem.SecondaryLabel>{subname}</ListItem.SecondaryLabel>}
    </ListItem.Left>
  </ListItem>
))
