import type { ReactNode } from 'react'
import { Container } from '@veltra/design/container'

interface SectionSliceProps {
  /** Closes the section. */
  isLast: boolean
  children: ReactNode
}

/** The piece of a section's surface on which one of its rows stands. */
export const SectionSlice = ({ isLast, children }: SectionSliceProps) => {
  const Slice = isLast ? Container.Bottom : Container.Mid
  return (
    <Slice paddingSize="none" spacingHorizontal={3}>
      {children}
    </Slice>
  )
}
