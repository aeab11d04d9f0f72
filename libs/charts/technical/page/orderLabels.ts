/*
 * Paints a small text box on each order's price line, as a primitive to be attached to the price
 * series. At every draw the prices become y coordinates, the texts are measured, placeLabels hands
 * out the x positions and the canvas paints the boxes. The texts are put together once at
 * creation, while font, widths and positions are worked out anew each time, so the boxes follow
 * when the price scale moves.
 */
import type { IPanePrimitivePaneView, ISeriesPrimitive, UTCTimestamp } from 'lightweight-charts'
import type { PageOrder } from './PageRecord'
import type { PriceSeries } from './priceSeries'

const PADDING = 4
const GAP = 4
const HEIGHT = 16

interface Label {
  readonly y: number
  readonly width: number
}

/** Labels whose lines lie close together stand side by side. */
export const placeLabels = (labels: readonly Label[]) => {
  const placed: { x: number; y: number; end: number }[] = []
  for (const { y, width } of labels) {
    // Only labels less than 16 pixels above or below count as neighbours. With widths of 50,
    // labels at y 10 and 14 start at 4 and 58, since the first ends at 54; one at y 60 starts at 4
    // again.
    const ends = placed.filter(other => Math.abs(other.y - y) < HEIGHT).map(({ end }) => end)
    // The 0 matters for a label without neighbours: the maximum of nothing would be -Infinity.
    const x = Math.max(0, ...ends) + GAP
    placed.push({ x, y, end: x + width })
  }
  return placed
}

/** Says at each order's line what the order is. On the left, since the newest bars are on the right. */
export const createOrderLabels = (series: PriceSeries, orders: readonly PageOrder[]) => {
  // Serves until the primitive is attached; from then on the chart's current layout is read at
  // every draw.
  let getLayout = () => ({ fontSize: 11, fontFamily: 'sans-serif' })
  // Without the higher limit, Intl would round small quantities to three decimals.
  const { format } = new Intl.NumberFormat(window.veltraPage?.language, { maximumFractionDigits: 20 })
  const texts = orders.map(order => ({
    order,
    text: `${order.side} ${format(order.quantity)} · ${order.type}`,
  }))

  const draw = (context: CanvasRenderingContext2D) => {
    const { fontSize, fontFamily } = getLayout()
    // The font has to be set before measureText, or the boxes would be sized for another one.
    context.font = `${fontSize}px ${fontFamily}`
    context.textBaseline = 'middle'
    const visible = texts.flatMap(({ order, text }) => {
      const y = series.priceToCoordinate(order.price)
      // Orders whose price has no coordinate are dropped before placing, so they take up no room
      // beside the others.
      return y === null ? [] : { order, text, y, width: context.measureText(text).width + 2 * PADDING }
    })
    placeLabels(visible).forEach(({ x, y, end }, index) => {
      // placeLabels keeps the number and order of its input, so the index leads back to the order.
      const { order, text } = visible[index]!
      context.fillStyle = order.bodyBackgroundColor
      context.strokeStyle = order.sideColor
      context.beginPath()
      context.roundRect(x, y - HEIGHT / 2, end - x, HEIGHT, 3)
      context.fill()
      context.stroke()
      context.fillStyle = order.bodyTextColor
      context.fillText(text, x + PADDING, y + 0.5)
    })
  }

  const view: IPanePrimitivePaneView = {
    zOrder: () => 'top',
    renderer: () => ({ draw: target => target.useMediaCoordinateSpace(({ context }) => draw(context)) }),
  }
  const primitive: ISeriesPrimitive<UTCTimestamp> = {
    attached: ({ chart }) => void (getLayout = () => chart.options().layout),
    paneViews: () => [view],
  }
  return primitive
}
