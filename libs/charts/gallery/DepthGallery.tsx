/*
 * Shows the depth chart with computed order books: both sides filled, asks alone, one order on
 * each side, and no book at all. Each sample holds its own selected span and calculates the chart
 * data anew from its book when it renders, so a press on a range goes through the state into the
 * next calculation.
 */
import { useState } from 'react'
import { View } from 'react-native'
import { Specimens } from '@veltra/design/gallery/Specimens'
import { DepthChart } from '../depth/DepthChart'
import { calculateDepthChartDataByOrderBook } from '../depth/depthData'

const MID = 64_000
/**
 * Levels run away from the mid price, the best first: bids at 63,999, 63,995, 63,991, asks at
 * 64,001, 64,005, 64,009. The last one lies 3,597 away, about 5.6 percent of the mid price. Every
 * 60th level, starting with the first, has 9 more volume than the sine gives it.
 */
const toLevels = (direction: 1 | -1) =>
  Array.from({ length: 900 }, (_, index) => ({
    price: MID + direction * (1 + index * 4),
    vol: 0.2 + Math.abs(Math.sin(index / 7)) + (index % 60 === 0 ? 9 : 0),
  }))
const [BIDS, ASKS] = [toLevels(-1), toLevels(1)]
const BOOK = { getBids: () => BIDS, getAsks: () => ASKS }
const THIN_BOOK = { getBids: () => BIDS.slice(0, 1), getAsks: () => ASKS.slice(0, 1) }
const ASKS_ALONE = { getBids: () => [], getAsks: () => ASKS }

const format = (value: number) => value.toLocaleString('en', { maximumFractionDigits: 4 })

const Sample = ({ orderBook }: { orderBook?: typeof BOOK }) => {
  const [selectedDepth, setSelectedDepth] = useState('1')
  return (
    <View style={{ width: '100%', height: 256 }}>
      <DepthChart
        data={calculateDepthChartDataByOrderBook({ orderBook, selectedDepth })}
        maxSpan={5}
        selectedDepth={selectedDepth}
        onSelectDepth={setSelectedDepth}
        formatPrice={format}
        formatVolume={format}
        locale="en-GB"
      />
    </View>
  )
}

export const DepthGallery = () => (
  <>
    <Specimens title="the orders around the mid price">
      <Sample orderBook={BOOK} />
    </Specimens>
    <Specimens title="no buyers">
      <Sample orderBook={ASKS_ALONE} />
    </Specimens>
    <Specimens title="a range without orders, and a book that has not come">
      <Sample orderBook={THIN_BOOK} />
      <Sample />
    </Specimens>
  </>
)
