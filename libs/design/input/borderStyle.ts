import type { GroupPosition } from '../groupPosition'
import { borderRadius } from '../tokens/metrics'

const SMALL = borderRadius[2]

const has = (position: GroupPosition | undefined, ...neighbours: GroupPosition[]) =>
  position !== undefined && neighbours.includes(position)

/** A corner is small where the field has a neighbour on either of its sides; an error below it counts as one. */
export const useZimBorderStyle = (
  radius: number,
  hasErrorBox: boolean,
  groupPosition?: GroupPosition,
  horizontalGroupPosition?: GroupPosition,
) => {
  const above = has(groupPosition, 'middle', 'last')
  const below = hasErrorBox || has(groupPosition, 'first', 'middle')
  const before = has(horizontalGroupPosition, 'middle', 'last')
  const after = has(horizontalGroupPosition, 'first', 'middle')
  return {
    borderTopLeftRadius: above || before ? SMALL : radius,
    borderTopRightRadius: above || after ? SMALL : radius,
    borderBottomLeftRadius: below || before ? SMALL : radius,
    borderBottomRightRadius: below || after ? SMALL : radius,
  }
}
