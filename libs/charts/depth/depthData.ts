import { NumberValue } from '@veltra/framework/NumberValue'

export interface DepthPoint {
  readonly price: number
  /** All volume from the best price of its side out to this price. */
  readonly vol: number
}

interface DepthBook {
  getBids: () => readonly DepthPoint[]
  getAsks: () => readonly DepthPoint[]
}

export interface DepthData {
  midPoint?: number
  /** From the lowest price to the highest: the bids, the mid point and the asks. */
  points: DepthPoint[]
  /** How far the points reach from the mid price, in percent of it. */
  maxSpan: number
}

/** The levels up to the limit, each with the volume of all better ones. */
const addUp = (levels: readonly DepthPoint[], isWithinLimit: (price: number) => boolean) => {
  const end = levels.findIndex(({ price }) => !isWithinLimit(price))
  let total = 0
  return levels
    .slice(0, end === -1 ? undefined : end)
    .map(({ price, vol }) => ({ price, vol: (total += vol) }))
}

const times = (price = 0, factor: number) => new NumberValue(price).multiply(factor).toNumber()

const getWidth = (points: readonly DepthPoint[]) =>
  new NumberValue(points.at(-1)!.price).subtract(points[0]!.price)

/** Both sides span the same distance, so that the mid price is in the middle: the narrower one is drawn on. */
const balance = (bids: DepthPoint[], asks: DepthPoint[]) => {
  const [bidWidth, askWidth] = [getWidth(bids), getWidth(asks)]
  const [bestBid, bestAsk] = [bids.at(-1)!.price, asks[0]!.price]
  if (bidWidth.lt(askWidth)) {
    const price = new NumberValue(bestBid).subtract(askWidth).toNumber()
    bids.unshift({ price, vol: bids[0]!.vol })
  }
  if (bidWidth.gt(askWidth)) {
    const price = new NumberValue(bestAsk).add(bidWidth).toNumber()
    asks.push({ price, vol: asks.at(-1)!.vol })
  }
  return { price: new NumberValue(bestBid).add(bestAsk).divide(2, 10).toNumber(), vol: 0 }
}

/** What the chart draws of a book within so many percent of the best prices. A side without levels stays empty. */
export const calculateDepthChartDataByOrderBook = ({
  orderBook,
  selectedDepth,
}: {
  orderBook?: DepthBook
  selectedDepth: string
}): DepthData | undefined => {
  if (!orderBook) return undefined
  const span = Number(selectedDepth) / 100
  const [allBids, allAsks] = [orderBook.getBids(), orderBook.getAsks()]
  const bidLimit = times(allBids[0]?.price, 1 - span)
  const askLimit = times(allAsks[0]?.price, 1 + span)
  const bids = addUp(allBids, price => price > bidLimit).toReversed()
  const asks = addUp(allAsks, price => price < askLimit)

  const mid = bids.length > 0 && asks.length > 0 ? balance(bids, asks) : undefined
  const points = mid ? [...bids, mid, ...asks] : [...bids, ...asks]
  return { midPoint: mid?.price, points, maxSpan: getMaxSpan(mid, points[0], points.at(-1)) }
}

/** In whole percent of the mid price; 100 when there is none. */
export const getMaxSpan = (mid?: DepthPoint, leftmost?: DepthPoint, rightmost?: DepthPoint) => {
  if (!mid || !leftmost || !rightmost) return 100
  const reach = Math.min(Math.abs(mid.price - leftmost.price), Math.abs(rightmost.price - mid.price))
  return new NumberValue(reach).multiply(100).divide(mid.price).add(0.5).withDecimals(0).toNumber()
}

/** The spans that the book can fill, and the first one beyond. The two smallest are always there. */
export const optionsByMaxSpan = (spans: readonly number[], maxSpan: number) => {
  const firstBeyond = spans.findIndex(span => span >= 1 && span > maxSpan)
  return firstBeyond === -1 ? [...spans] : spans.slice(0, firstBeyond + 1)
}
