/*
 * Describes the studies that can be drawn with the price: their lines, and a start function that
 * returns a follower. A follower takes the bars one by one in order of time and returns one value
 * per plot. A bar must first come with isAgain false; with true it replaces the newest one instead
 * of counting as another. The state lives in the follower, so every start begins afresh and needs
 * the history fed to it again. The trading-signals library does the averaging and the oscillators.
 */
import {
  AC,
  BollingerBands,
  DonchianChannels,
  EMA,
  MACD,
  RSI,
  SMA,
  StochasticOscillator,
} from 'trading-signals'
import { color } from '@veltra/design/tokens/colors'
import type { Bar } from './bars'
import type { PageColors } from './PageRecord'

/** What one line shows at a bar; nothing while there are too few bars. */
export type Value = { value: number; color?: string } | undefined

type Plot = {
  kind: 'line' | 'thinLine' | 'columns' | 'dots'
  color: string
  /** Beside the title, where a study has several lines. */
  name?: string
}

export type Study = {
  title: string
  plots: readonly Plot[]
  /** For figures that are no prices: how many decimals they have. */
  ownPane?: { decimals?: number; levels?: readonly number[] }
  /** Its lines lie far from the price at times, and would press it flat. */
  isFarAway?: boolean
  /** Gives what the plots show at each bar, in their order. The newest bar comes again whenever it changes. */
  start: (colors: PageColors, weeks: readonly Bar[]) => (bar: Bar, isAgain: boolean) => readonly Value[]
}

const { blue, grey, purple, yellow } = color

/**
 * Tests the type and not the truth of the value, since 0 is a proper figure for an oscillator.
 */
const toValue = (value: number | null | undefined): Value =>
  typeof value === 'number' ? { value } : undefined

/** Gives the value of the bar before. */
const remember = () => {
  let before: number | undefined
  let current: number | undefined
  return (value: number | undefined, isAgain: boolean) => {
    // Only a new bar moves the current value back. For 5, then 6, then 7 as a change of that same
    // bar, the results are undefined, 5 and 5.
    if (!isAgain) before = current
    current = value
    return before
  }
}

const movingAverage = (interval: number, lineColor: string): Study => ({
  title: `MA ${interval}`,
  plots: [{ kind: 'line', color: lineColor }],
  start: () => {
    const average = new SMA(interval)
    return ({ close }, isAgain) => [toValue(average.update(close, isAgain))]
  },
})

/** An exponential average has a value from the first bar on, but it means little at first. */
const followEma = (interval: number) => {
  const average = new EMA(interval)
  return ({ close }: Bar, isAgain: boolean) => {
    // The update has to run for every bar, even while its result is withheld, or the average would
    // never settle.
    const value = average.update(close, isAgain)
    return average.isStable ? value : undefined
  }
}

/** The weeks of a year that lie before the present one. */
const PAST_WEEKS = 51

/**
 * Combines complete weekly bars with the daily or shorter bars of the present week. It does not
 * look at isAgain: taking the same bar twice changes nothing as long as its high only rises and
 * its low only falls. Times must not go back, since a week once added to the channel stays there.
 */
const followYear = (weeks: readonly Bar[]) => {
  // Usually spans 51 weeks. A market with only 30 weekly bars gets 29, all but the last, so that
  // its lines appear at all; the lower bound of 1 keeps the length valid for an empty list.
  const past = new DonchianChannels(Math.max(1, Math.min(PAST_WEEKS, weeks.length - 1)))
  let week = 0
  let present = { high: -Infinity, low: Infinity }
  return ({ time, high, low }: Bar): readonly Value[] => {
    // A week joins the past only when a bar reaches the start of the next one; added sooner, it
    // would reveal highs and lows that the bar could not know yet. It is a loop because a gap
    // between bars can span several weeks.
    for (let next = weeks[week + 1]; next && next.time <= time; next = weeks[week + 1]) {
      past.add(weeks[week]!)
      week++
      // The finished week is now covered by its weekly bar, so its running extremes start over.
      present = { high: -Infinity, low: Infinity }
    }
    present = { high: Math.max(present.high, high), low: Math.min(present.low, low) }
    const range = past.getResult()
    // With several weeks of history the lines stay empty until the channel is full. With one week
    // or none there is no past to wait for, and the extremes of the bars themselves are shown.
    if (!range && weeks.length > 1) return [undefined, undefined]
    const { upper, lower } = range ?? { upper: high, lower: low }
    return [{ value: Math.max(upper, present.high) }, { value: Math.min(lower, present.low) }]
  }
}

/** By the names that the app uses. */
export const STUDIES: Readonly<Record<string, Study>> = {
  'Moving Average 9': movingAverage(9, blue[400]),
  'Moving Average 20': movingAverage(20, yellow[300]),
  'Moving Average 50': movingAverage(50, purple[400]),

  'Moving Average Exponential': {
    title: 'EMA 9',
    plots: [{ kind: 'line', color: blue[300] }],
    start: () => {
      const follow = followEma(9)
      return (bar, isAgain) => [toValue(follow(bar, isAgain))]
    },
  },

  'EMA Cross': {
    title: 'EMA cross',
    plots: [
      { kind: 'line', color: yellow[300], name: '9' },
      { kind: 'line', color: blue[400], name: '26' },
      { kind: 'dots', color: purple[400] },
    ],
    start: () => {
      const [short, long, rememberLead] = [followEma(9), followEma(26), remember()]
      return (bar, isAgain) => {
        const [fast, slow] = [short(bar, isAgain), long(bar, isAgain)]
        // 1 while the fast average is above, -1 while it is below, and undefined until both
        // averages have settled.
        const lead = fast === undefined || slow === undefined ? undefined : Math.sign(fast - slow)
        const before = rememberLead(lead, isAgain)
        // The first known lead is no crossing, as there is nothing to compare it with. While the
        // newest bar changes, it is always compared with the bar before, so its dot can come and
        // go.
        const hasCrossed = before !== undefined && lead !== before
        return [toValue(fast), toValue(slow), toValue(hasCrossed ? slow : undefined)]
      }
    },
  },

  'Bollinger Bands': {
    title: 'BB 20',
    plots: [
      { kind: 'thinLine', color: blue[400] },
      { kind: 'thinLine', color: yellow[300] },
      { kind: 'thinLine', color: blue[400] },
    ],
    start: () => {
      const bands = new BollingerBands(20, 2)
      return ({ close }, isAgain) => {
        // Until there are 20 closes there is no result, and the empty object turns all three bands
        // into undefined.
        const { upper, middle, lower } = bands.update(close, isAgain) ?? {}
        return [upper, middle, lower].map(toValue)
      }
    },
  },

  '52 Week High/Low': {
    title: '52W',
    plots: [
      { kind: 'line', color: blue[400], name: 'H' },
      { kind: 'line', color: yellow[300], name: 'L' },
    ],
    isFarAway: true,
    // The only study that needs the weekly bars; the colours are of no use to it.
    start: (_colors, weeks) => followYear(weeks),
  },

  'Relative Strength Index': {
    title: 'RSI 14',
    plots: [{ kind: 'line', color: purple[400] }],
    ownPane: { decimals: 2, levels: [30, 70] },
    start: () => {
      const index = new RSI(14)
      return ({ close }, isAgain) => [toValue(index.update(close, isAgain))]
    },
  },

  Stochastic: {
    title: 'Stoch 14 1 3',
    plots: [
      { kind: 'line', color: blue[400], name: '%K' },
      { kind: 'line', color: yellow[300], name: '%D' },
    ],
    ownPane: { decimals: 2, levels: [20, 80] },
    start: () => {
      const oscillator = new StochasticOscillator({ kPeriod: 14, kSlowingPeriod: 1, dPeriod: 3 })
      return (bar, isAgain) => {
        // Takes the whole bar, since the oscillator sets the close against the highs and lows of
        // its period.
        const { stochK, stochD } = oscillator.update(bar, isAgain) ?? {}
        return [stochK, stochD].map(toValue)
      }
    },
  },

  MACD: {
    title: 'MACD 12 26 9',
    plots: [
      { kind: 'columns', color: grey[500] },
      { kind: 'line', color: blue[400] },
      { kind: 'line', color: yellow[300] },
    ],
    ownPane: {},
    start: ({ positive, negative }) => {
      const indicator = new MACD(new EMA(12), new EMA(26), new EMA(9))
      return ({ close }, isAgain) => {
        const result = indicator.update(close, isAgain)
        // One undefined per plot, because the values are matched to the plots by position.
        if (!result) return [undefined, undefined, undefined]
        const { histogram, macd, signal } = result
        // The order is that of the plots: columns first, then the two lines. Only the columns
        // change colour, by their sign, with 0 counted as positive.
        return [
          { value: histogram, color: histogram >= 0 ? positive : negative },
          { value: macd },
          { value: signal },
        ]
      }
    },
  },

  'Accelerator Oscillator': {
    title: 'AC',
    plots: [{ kind: 'columns', color: grey[500] }],
    ownPane: {},
    start: ({ positive, negative }) => {
      const [oscillator, rememberValue] = [new AC(5, 34, 5), remember()]
      return (bar, isAgain) => {
        const value = oscillator.update(bar, isAgain) ?? undefined
        // The colour tells the direction, not the sign: -3 after -5 is positive. The first value
        // has none before it and is compared with 0.
        const before = rememberValue(value, isAgain) ?? 0
        return [value === undefined ? undefined : { value, color: value >= before ? positive : negative }]
      }
    },
  },

  Volume: {
    title: 'Vol',
    plots: [{ kind: 'columns', color: grey[500] }],
    // Keeps no state, so a bar that comes again needs no special care. A bar that closes where it
    // opened counts as positive.
    start:
      ({ positive, negative }) =>
      ({ volume, open, close }) => [{ value: volume, color: close >= open ? positive : negative }],
  },
}
