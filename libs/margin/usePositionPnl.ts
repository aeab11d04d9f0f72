import { toCome } from '@veltra/framework/toCome'

interface PositionPnl {
  loading: boolean
  /** In the user's currency. */
  totalPnlValue: number
  /** "+1.25%" */
  totalPnlPercent: string
}

const NO_PNL: PositionPnl = Object.freeze({ loading: false, totalPnlValue: 0, totalPnlPercent: '0%' })

/** What the open margin positions have gained or lost. */
export const usePositionPnl = toCome('The profit of the open margin positions', () => NO_PNL)
