import { useState } from 'react'
import { Specimens } from '@veltra/design/gallery/Specimens'
import { Layout } from '@veltra/design/layout'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { AssetFormatter } from '@veltra/market-data/formatting/selectors'
import { TransferConfirmationHeading } from '../components/TransferConfirmationHeading'
import { TransferDirectionSelector } from '../components/TransferDirectionSelector'
import type { Wallet } from '../state/transfer'

export const TransferGallery = () => {
  const [direction, setDirection] = useState<Wallet>('futures')
  const formatter = useParameterizedSelector(AssetFormatter, { assetId: 'XBT' })
  return (
    <>
      <Specimens title="from one wallet to the other">
        <Layout flex>
          <TransferDirectionSelector
            direction={direction}
            onDirectionChange={setDirection}
            spotBalance={0.25}
            futuresBalance={0.002}
            formatter={formatter}
            assetName="BTC"
          />
        </Layout>
      </Specimens>
      <Specimens title="what is transferred">
        <TransferConfirmationHeading assetName="XBT" amount="0.01" title="You’re transferring" />
      </Specimens>
    </>
  )
}
