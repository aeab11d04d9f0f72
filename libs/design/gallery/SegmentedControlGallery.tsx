/*
 * Shows SegmentedControl with tones, icons, sizes and disabled, each through a wrapper that
 * remembers the chosen id. The item lists are module constants, and the value passed in a specimen
 * is the id of one of its items.
 */
import { useState } from 'react'
import { CandleChart } from '../icons/CandleChart'
import { LineChart } from '../icons/LineChart'
import { Layout } from '../layout'
import { SegmentedControl, type SegmentedControlProps } from '../segmented-control'
import { Specimens } from './Specimens'

/**
 * The const assertion keeps the tones as literals, since plain strings would not fit a union of
 * tone names.
 */
const SIDES = [
  { id: 'buy', label: 'Buy', tone: 'positive' },
  { id: 'sell', label: 'Sell', tone: 'negative' },
] as const
const UNITS = [
  { id: 'percent', label: '%' },
  { id: 'quote_currency', label: 'USD' },
]
/**
 * Id and label are the same here, so '1W' becomes { id: '1W', label: '1W' } and the starting value
 * is written like the label.
 */
const TIMES = ['1D', '1W', '1M', '3M', '1Y', 'ALL'].map(label => ({ id: label, label }))
const CHARTS = [
  { id: 'line', label: 'Line', iconCenter: LineChart },
  { id: 'candles', label: 'Candles', iconCenter: CandleChart },
]
const WALLETS = [
  { id: 'spot', label: 'Spot & margin', iconLeft: LineChart },
  { id: 'futures', label: 'Futures', iconRight: CandleChart },
]

/**
 * The comma in <Id,> keeps the TSX parser from reading it as a tag. The value prop is just the
 * starting choice, and onChange is left out of the props because the wrapper supplies it. The
 * Layout around the control grows unless itemSizing is 'flex'.
 */
const Stateful = <Id,>({ value, ...props }: Omit<SegmentedControlProps<Id>, 'onChange'>) => {
  const [selected, setSelected] = useState(value)
  return (
    <Layout grow={props.itemSizing !== 'flex'}>
      <SegmentedControl {...props} value={selected} onChange={setSelected} />
    </Layout>
  )
}

export const SegmentedControlGallery = () => (
  <>
    <Specimens title="tones">
      <Stateful items={SIDES} value="buy" accessibilityLabel="Side" />
    </Specimens>
    <Specimens title="icons">
      <Stateful items={WALLETS} value="futures" />
    </Specimens>
    <Specimens title="icons alone">
      <Stateful items={CHARTS} value="line" itemSizing="flex" />
    </Specimens>
    <Specimens title="size sm">
      <Stateful items={TIMES} value="1W" size="sm" />
      <Stateful items={UNITS} value="percent" size="sm" itemSizing="flex" />
    </Specimens>
    <Specimens title="disabled">
      <Stateful items={SIDES} value="sell" disabled />
    </Specimens>
  </>
)
