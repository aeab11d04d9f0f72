import type { EarnStrategy } from '@veltra/api/operations/earnRecords'
import { isStrategyOnChain } from '@veltra/earn/strategies'

interface LedgerKind {
  type: string
  subtype?: string
  category?: string
}

type Labels = Readonly<Partial<Record<string, string>>>

const EARN_SUBTYPES: Labels = {
  allocation: 'staking',
  deallocation: 'unstaking',
  reward: 'reward',
  migration: 'migration',
}

/** Between the wallets, from either side. */
const TRANSFER_SUBTYPES: Labels = {
  stakingfromspot: 'staking',
  spottostaking: 'staking',
  spotfromstaking: 'unstaking',
  stakingtospot: 'unstaking',
  spottofutures: 'spotToFutures',
  futuresfromspot: 'spotToFutures',
  futurestospot: 'futuresToSpot',
  spotfromfutures: 'futuresToSpot',
}

const getEarnLabel = ({ subtype = '', category }: LedgerKind) => {
  if (subtype in EARN_SUBTYPES) return EARN_SUBTYPES[subtype]
  if (category === 'staking-rewards') return 'reward'
  return subtype === 'autoallocation' ? subtype : undefined
}

/** What users call an entry of the ledger. */
export const getLedgerTypeLabel = (kind: LedgerKind): string => {
  const { type, subtype = '' } = kind
  if (type === 'staking') return 'reward'
  return (type === 'earn' && getEarnLabel(kind)) || TRANSFER_SUBTYPES[subtype] || type
}

const OPT_IN_REWARDS = 'opt-in-rewards'

/** What the ledger will name as the source of an amount that is on its way. */
export const getEarnSource = (strategy?: EarnStrategy) =>
  strategy && !isStrategyOnChain(strategy) ? OPT_IN_REWARDS : undefined

const OPT_IN_WORDS: Labels = { staking: 'optIn', unstaking: 'optOut' }

/** The last part of the key of an entry's text. Rewards that aren't earned on a chain are opted in to. */
export const getActivityLabel = ({ source, ...kind }: LedgerKind & { source?: string }) => {
  const label = getLedgerTypeLabel(kind)
  return (source === OPT_IN_REWARDS && OPT_IN_WORDS[label]) || label
}

/** The keys of the text for a kind of entry in the log of the futures wallet: what has no word of its own is some activity. */
export const getFuturesLedgerTypeKeys = (info: string) => [
  `Portfolio.futures.ledgerType.${info.replaceAll(/[- ]/g, '_')}`,
  'LedgerEntryDetail.transactionType.unknown',
]
