import { members } from './members'
import { PlainListItem } from './PlainListItem'

/** A row of a list. Its members fix how the parts of a row look. */
export const ListItem = Object.assign(PlainListItem, members)
