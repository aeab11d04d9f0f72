/*
 * Shows RangeBar for prices that rose, fell or stood still between a low of 100 and a high of 200,
 * then for ranges of zero width.
 */
import { Layout } from '../layout'
import { RangeBar } from '../range-bar'
import { Text } from '../text'
import { Specimens } from './Specimens'

/**
 * On the 100 to 200 scale, 120 and 180 lie at 20% and 80%. A start above the end, as in 190 to
 * 180, means a fall.
 */
const PRICES: [title: string, start: number, end: number][] = [
  ['risen', 120, 180],
  ['fallen, near the high', 190, 180],
  ['a little risen', 150, 160],
  ['near the low', 105, 110],
  ['unchanged', 190, 190],
]

/**
 * The labels are fixed text and must be changed along with min and max below.
 */
const Header = () => (
  <Layout horizontal justify="between" spacingBottom={5}>
    <Text type="caption1">Low 100.00</Text>
    <Text type="caption1">High 200.00</Text>
  </Layout>
)

/**
 * Appending '.00' suits whole prices: 120 gives '$120.00', but 120.5 would give '$120.5.00'. In
 * the last block max − min is 0, the case where a share of the range has no defined value.
 */
export const RangeBarGallery = () => (
  <>
    {PRICES.map(([title, start, end]) => (
      <Specimens key={title} title={title}>
        <Layout flex>
          <RangeBar
            min={100}
            max={200}
            start={start}
            end={end}
            header={<Header />}
            bottomLabels={{
              startLabel: 'Open',
              endLabel: 'Current price',
              startPriceFormatted: `$${start}.00`,
              endPriceFormatted: `$${end}.00`,
            }}
          />
        </Layout>
      </Specimens>
    ))}
    <Specimens title="no range, and nothing at all">
      <Layout flex gap={5}>
        <RangeBar min={100} max={100} start={100} end={100} />
        <RangeBar min={0} max={0} start={0} end={0} />
      </Layout>
    </Specimens>
  </>
)
