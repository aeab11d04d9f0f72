/*
 * Shows the rows that stand for an asset: ones to choose from, ones with a balance, and the button
 * that ends a list. The balances come from a fixed table and are rendered within a sample screen,
 * while the other rows stand directly in the gallery.
 */
import { Specimens } from '@veltra/design/gallery/Specimens'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'
import { AssetListItem, BaseAllocationRow, ListFooterButton } from '../asset-list-item'
import { SampleScreen } from './SampleScreen'

const select = () => undefined

/**
 * The asset serves as React key, so each may occur once. A fraction, larger amounts and a zero are
 * among the balances.
 */
const BALANCES: [asset: string, balance: number][] = [
  ['XBT', 0.25],
  ['ETH.S', 12.5],
  ['USD', 1830.4],
  ['USD_CREDIT', 50],
  ['DOT', 0],
]

const Share = ({ text }: { text: string }) => (
  <Text type="body2" tone="neutral">
    {text}
  </Text>
)

/**
 * A component of its own because the sample screen takes a component, not elements.
 */
const Balances = () => (
  <Layout gap={5}>
    {BALANCES.map(([asset, balance]) => (
      <BaseAllocationRow
        key={asset}
        assetId={asset}
        balance={balance}
        secondRow={<Share text="20% of your portfolio" />}
      />
    ))}
  </Layout>
)

export const AssetRowGallery = () => (
  <>
    <Specimens title="to choose from">
      <Layout flex>
        <AssetListItem asset="XBT" assetName="Bitcoin" onSelectAsset={select} />
        <AssetListItem asset="ETH" assetName="Ethereum" onSelectAsset={select} right={<Text>1.5</Text>} />
      </Layout>
    </Specimens>
    <Specimens title="balances and their value">
      <SampleScreen component={Balances} height={280} />
    </Specimens>
    <Specimens title="end of a list">
      <Layout flex>
        <ListFooterButton />
        <ListFooterButton isLoading />
      </Layout>
    </Specimens>
  </>
)
