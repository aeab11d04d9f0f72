import type { ReactNode } from 'react'
import { Container } from '@veltra/design/container'
import { Layout } from '@veltra/design/layout'
import { OpenPositionItem } from '@veltra/orders/rows/OpenPositionItem'
import { toOpenPositionItem } from '@veltra/orders/rows/toOpenPositionItem'
import type { ListedPosition } from '../hooks/sortOpenPositions'

interface OpenPositionRowProps {
  position: ListedPosition
  /** Closes the container that the list draws piece by piece. */
  isLast: boolean
  /** Stands below the last row. */
  footer?: ReactNode
}

export const OpenPositionRow = ({ position, isLast, footer }: OpenPositionRowProps) => {
  const Slice = isLast ? Container.Bottom : Container.Mid
  return (
    <Slice paddingSize="md">
      <Layout spacingBottom={5}>
        <OpenPositionItem {...toOpenPositionItem(position)} />
      </Layout>
      {isLast && footer}
    </Slice>
  )
}
