import { members } from './members'
import { PlainTableRow } from './PlainTableRow'

/** A row of a table with two columns, and what usually stands in it. */
export const TableRow = Object.assign(PlainTableRow, members)
