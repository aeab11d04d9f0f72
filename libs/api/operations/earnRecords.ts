export type YieldSource = 'staking' | 'opt_in_rewards'

type Seconds = number | string

/** A product in which an asset can earn. */
export interface EarnStrategy {
  id: string
  asset: string
  lock_type: {
    /** New kinds may come, and some strategies tell none. */
    type?: 'bonded' | 'flex' | 'timed' | 'instant'
    /** Before it begins to earn. */
    bonding_period?: Seconds
    /** Until it can be used again. */
    unbonding_period?: Seconds
    payout_frequency?: Seconds
  }
  /** Per cent a year, as decimal texts. */
  apr_estimate?: { low: string; high: string }
  yield_source: { type: YieldSource }
  can_allocate: boolean
  can_deallocate: boolean
  /** In US dollars. */
  user_min_allocation?: string
  user_cap?: unknown
  auto_compound: { type: string }
  /** "base": the strategy's own asset; otherwise `value` names it. */
  reward_asset: { type: string; value?: string }
}

/** Decimal texts, in the asset itself and in the list's `converted_asset`. */
export interface EarnAmount {
  native: string
  converted: string
}

/** An amount on its way into a strategy or out of it. */
interface Moving {
  native: string
  /** Each with the time of its arrival. */
  allocations: { native: string; expires?: string }[]
}

/** What the user holds in a strategy. */
export interface EarnAllocation {
  strategy_id: string
  native_asset: string
  amount_allocated: {
    total: EarnAmount
    bonding?: Moving
    unbonding?: Moving
    pending?: { native: string }
    legacy_held_on_spot?: { native: string }
  }
  payout?: {
    estimated_reward?: EarnAmount
    accumulated_reward: { native: string }
    /** The next reward comes then. */
    period_end: string
  }
  total_rewarded: EarnAmount
  auto_allocate_enabled: boolean
}

export interface EarnAllocationsList {
  items: EarnAllocation[]
  converted_asset: string
}
