import Fuse from 'fuse.js'
import { getCommonAssetName } from '@veltra/api/assetNames'
import type { StakingAssets, StrategyAssetData } from './getStakingAssets'

type Entries = readonly StrategyAssetData[]

export interface StakingAssetSection {
  type: 'offChain' | 'owned' | 'other'
  /** The key of its text. */
  title: string
  data: Entries
}

/** In the order in which they show. */
const SECTIONS = [
  ['offChain', 'Staking.optInRewards', 'offChain'],
  ['owned', 'Staking.staking', 'staked'],
  ['other', 'Staking.stakableAssetsOther', 'other'],
] as const

/** About one wrong letter in five. */
const TOLERANCE = 0.2

/** Gives a search by names and codes that forgives a slip of the finger; the best match comes first. */
const createSearch = (entries: Entries) => {
  let index: Fuse<StrategyAssetData & { display_ticker: string }> | undefined
  return (text: string): Entries => {
    if (!text) return entries
    // The lists follow the prices, and are read only when somebody searches.
    index ??= new Fuse(
      entries.map(entry => ({ ...entry, display_ticker: getCommonAssetName(entry.strategy.asset) })),
      {
        keys: [
          { name: 'name', weight: 0.6 },
          { name: 'strategy.asset', weight: 0.4 },
          { name: 'display_ticker', weight: 0.4 },
        ],
        findAllMatches: true,
        threshold: TOLERANCE,
      },
    )
    return index.search(text).map(({ item }) => item)
  }
}

/** Gives the sections that hold something, of all assets or of those that a text finds. */
export const createStakingSections = (assets: StakingAssets) => {
  const searches = SECTIONS.map(([type, title, list]) => ({
    type,
    title,
    search: createSearch(assets[list]),
  }))
  return (text = ''): readonly StakingAssetSection[] =>
    searches
      .map(({ search, ...section }) => ({ ...section, data: search(text.trim()) }))
      .filter(({ data }) => data.length > 0)
}
