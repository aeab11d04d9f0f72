import type { FeatureFlagEntry } from '@veltra/framework/moduleManager'
import type { FlagValues } from '../createFeatureFlagSelector'

type TextByLanguage = Readonly<Record<string, string>>

/** A component by its name, and what it holds: one text in English, or further nodes. */
export interface ContentNode {
  id: string
  component: string
  props?: Readonly<Record<string, unknown>>
  children?: string | readonly ContentNode[]
  /** Of a text, in other languages. */
  translations?: TextByLanguage
}

/** A notice or a screen that the exchange adds to the app without a release. */
export interface DynamicContentItem extends ContentNode {
  /** Also the name of the route under which the item's screen is registered. */
  id: string
  type: 'regulatory' | 'screen' | 'whats-new' | 'other'
  /** The calendar date of its last change. */
  updatedAt?: string
  translatedAcceptButtonTitles?: TextByLanguage
  /** Under which a regulatory item is accepted; its id where this is missing. */
  regulatoryItemKey?: string
  /** All of them must hold for the item to show. */
  conditions?: {
    and?: readonly {
      fact: string
      operator: string
      value: string | number | boolean
    }[]
  }
}

export interface DynamicContentConfig {
  /** In the order in which they show. */
  config?: readonly DynamicContentItem[]
}

export const dynamicContentFlags = {
  dynamicContentConfig: { type: 'object', defaultValue: {} as DynamicContentConfig },
  isBelgiumRegulatoryBannerVisible: { type: 'boolean', defaultValue: false, alias: 'slideMagnificentRoot' },
  isUKRegulatoryBannerVisible: { type: 'boolean', defaultValue: false, alias: 'afternoonTea' },
  deltaRegulatoryDisclaimer: { type: 'boolean', defaultValue: false, alias: 'skopjeBitolaOhrid' },
} satisfies Record<string, FeatureFlagEntry>

declare module '../createFeatureFlagSelector' {
  interface FeatureFlags extends FlagValues<typeof dynamicContentFlags> {}
}
