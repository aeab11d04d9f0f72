export interface OrderBookLevel {
  readonly price: number
  /** In the base asset. */
  readonly vol: number
}

/** One side of a book, its best level first. */
class BookSide {
  readonly levels: OrderBookLevel[] = []

  /** `direction` is 1 when the lowest price is the best one, and -1 when the highest is. */
  constructor(private readonly direction: 1 | -1) {}

  set(price: number, vol: number) {
    const index = this.find(price)
    const level = { price, vol }
    if (this.levels[index]?.price === price) this.levels[index] = level
    else this.levels.splice(index, 0, level)
  }

  delete(price: number) {
    const index = this.find(price)
    if (this.levels[index]?.price === price) this.levels.splice(index, 1)
  }

  /** Where the price stands or belongs. */
  private find(price: number) {
    let [start, end] = [0, this.levels.length]
    while (start < end) {
      const middle = (start + end) >> 1
      const isBetter = (this.levels[middle]!.price - price) * this.direction < 0
      if (isBetter) start = middle + 1
      else end = middle
    }
    return start
  }
}

/** The order book of one market. It changes in place: whoever keeps levels for later copies the lists. */
export class OrderBook {
  private readonly asks = new BookSide(1)
  private readonly bids = new BookSide(-1)
  /** Whether a first snapshot has filled it. */
  isInitialized = false

  /** `depth` is how many levels a side the feed keeps up to date. */
  constructor(public depth = Infinity) {}

  markInitialized() {
    this.isInitialized = true
  }

  clearAll() {
    this.asks.levels.length = this.bids.levels.length = 0
  }

  updateAsk(price: number, qty: number) {
    this.asks.set(price, qty)
  }

  updateBid(price: number, qty: number) {
    this.bids.set(price, qty)
  }

  deleteAsk(price: number) {
    this.asks.delete(price)
  }

  deleteBid(price: number) {
    this.bids.delete(price)
  }

  /** Drops the levels that have moved out of the depth: the feed no longer tells what becomes of them. */
  trim() {
    for (const { levels } of [this.asks, this.bids]) {
      if (levels.length > this.depth) levels.length = this.depth
    }
  }

  getAsks(): readonly OrderBookLevel[] {
    return this.asks.levels
  }

  getBids(): readonly OrderBookLevel[] {
    return this.bids.levels
  }

  getBestAsk() {
    return this.asks.levels[0]?.price
  }

  getBestBid() {
    return this.bids.levels[0]?.price
  }
}
