/*
 * Shows three menus, each opened by a different child: a long list with one choice, a list with
 * several choices, and plain actions. The two choices are kept in state here and passed back to
 * their menus, and the button texts are worked out from them.
 */
import { useState } from 'react'
import { Button } from '../button'
import { ContextMenuButton } from '../context-menu'
import { IconButton } from '../icon-button'
import { DotsHorizontal } from '../icons/DotsHorizontal'
import { Edit } from '../icons/Edit'
import { QrCode } from '../icons/QrCode'
import { Trash } from '../icons/Trash'
import { Layout } from '../layout'
import { Specimens } from './Specimens'

/**
 * Their menu gets neither a value nor a change handler, so no entry is marked as chosen.
 */
const ACTIONS = [
  { id: 'view', label: 'View QR code', icon: QrCode },
  { id: 'edit', label: 'Edit', icon: Edit },
  { id: 'delete', label: 'Delete', icon: Trash },
]

const COLUMNS = [
  { id: 'price', label: 'Price' },
  { id: 'volume', label: 'Volume' },
  { id: 'change', label: 'Change in the last 24 hours' },
]

/**
 * Ids run from '0' to '23' and labels from '0:00' to '23:00', long enough to show how the menu
 * copes with many entries. Hours aren't padded, so 9 gives '9:00'.
 */
const HOURS = Array.from({ length: 24 }, (_, hour) => ({ id: `${hour}`, label: `${hour}:00` }))

export const ContextMenuGallery = () => {
  // Holds the id, from which the button builds the same text as the entry's label: '18' gives
  // '18:00'.
  const [hour, setHour] = useState('18')
  // An array, as the menu takes several choices; the button shows only their number, 'Columns: 1'
  // at first.
  const [columns, setColumns] = useState(['price'])
  return (
    <Specimens title="a long list; several choices; actions">
      <Layout horizontal justify="between" align="center" flex>
        <ContextMenuButton items={HOURS} value={hour} onChange={setHour}>
          <Button text={`${hour}:00`} size="sm" emphasis="medium" />
        </ContextMenuButton>
        <ContextMenuButton multiselect items={COLUMNS} value={columns} onChange={setColumns}>
          <Button text={`Columns: ${columns.length}`} size="sm" emphasis="none" />
        </ContextMenuButton>
        <ContextMenuButton items={ACTIONS}>
          <IconButton
            icon={DotsHorizontal}
            tone="neutral"
            emphasis="medium"
            size="xs"
            accessibilityLabel="More"
          />
        </ContextMenuButton>
      </Layout>
    </Specimens>
  )
}
