import { Children, cloneElement, isValidElement, type ReactElement, type ReactNode } from 'react'
import type { GroupPosition } from '../groupPosition'

/** A kind of component that accepts a place, or what a condition leaves in its stead. */
export type Allowed = ReactElement['type'] | false | null | undefined

const placeOf = (index: number, count: number): GroupPosition => {
  if (count === 1) return 'single'
  if (index === 0) return 'first'
  return index === count - 1 ? 'last' : 'middle'
}

/** Tells each member of the allowed kinds where it stands among them. Other children come back unchanged. */
export const assignPlaces = (
  children: ReactNode,
  allowed: readonly Allowed[],
  toProps: (place: GroupPosition) => object,
) => {
  const items = Children.toArray(children)
  const members = items.filter(item => isValidElement(item) && allowed.includes(item.type))
  return items.map(item => {
    const index = members.indexOf(item)
    return index < 0 ? item : cloneElement(item as ReactElement, toProps(placeOf(index, members.length)))
  })
}
