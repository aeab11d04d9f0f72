import type { ReactNode } from 'react'
import { Container } from '@veltra/design/container'
import { Layout } from '@veltra/design/layout'
import { OpenPositionItem } from '@veltra/orders/rows/OpenPositionItem'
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
        <OpenPositionItem
          pair={position.pair}
          base={position.base}
          quote={position.quote}
          type={position.type}
          volume={String(position.volume_open)}
          averagePrice={String(position.averagePrice)}
          net={String(position.net)}
          profitAndLoss={position.profitAndLoss}
          leverage={position.leverage ?? ''}
          isBundledPosition={Number(position.positions) > 1}
          instrument={'instrument' in position ? position.instrument : undefined}
        />
      </Layout>
      {isLast && footer}
    </Slice>
  )
}
