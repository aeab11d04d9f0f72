import type { ReactNode } from 'react'
import { Container } from '@veltra/design/container'

interface HistorySliceProps {
  isFirst: boolean
  /** Closes the surface. */
  isLast: boolean
  children: ReactNode
}

const SLICES = { only: Container, first: Container.Top, last: Container.Bottom, middle: Container.Mid }

const getPlace = (isFirst: boolean, isLast: boolean) => {
  if (isFirst) return isLast ? 'only' : 'first'
  return isLast ? 'last' : 'middle'
}

/** The piece of the list's surface on which one row stands. */
export const HistorySlice = ({ isFirst, isLast, children }: HistorySliceProps) => {
  const Slice = SLICES[getPlace(isFirst, isLast)]
  return (
    <Slice paddingSize="none" spacingHorizontal={3}>
      {children}
    </Slice>
  )
}
