import { FundingMode } from '@veltra/funding/fundingMode'

export interface Choice {
  type: FundingMode
  isFiat: boolean
  /** The app itself leads through the verification. */
  hasNativeOnboarding: boolean
  hasNewExpressLimits: boolean
  isStarter: boolean
  isExpress: boolean
  isVerified: boolean
  isTfaWarningDue: boolean
}

type Outcome = 'start' | 'verify for withdrawals' | 'verify for deposits' | 'advise a second factor'

/** The first that holds. The last column tells whether the choice is counted. */
const RULES: readonly (readonly [
  holds: (choice: Choice) => boolean,
  outcome: Outcome,
  isCounted: boolean,
])[] = [
  [it => it.isStarter && !it.isFiat, 'start', true],
  [it => it.isStarter, 'verify for withdrawals', true],
  [it => it.isExpress && it.hasNewExpressLimits && it.type === FundingMode.Deposit, 'start', true],
  [it => it.isExpress && !it.hasNewExpressLimits && it.isFiat, 'start', true],
  [it => it.isExpress && !it.isFiat && it.type === FundingMode.Withdraw, 'verify for withdrawals', false],
  [it => !it.isVerified && it.type === FundingMode.Deposit, 'verify for deposits', false],
]

/** What comes of the choice of an asset, by how far the user is verified and how they protect what leaves. */
export const decideOnAsset = (choice: Choice): { outcome: Outcome; isCounted: boolean } => {
  const rule = choice.hasNativeOnboarding ? RULES.find(([holds]) => holds(choice)) : undefined
  if (rule) return { outcome: rule[1], isCounted: rule[2] }
  const isAdvised = choice.type === FundingMode.Withdraw && choice.isTfaWarningDue
  return { outcome: isAdvised ? 'advise a second factor' : 'start', isCounted: true }
}
