/*
 * Draws the general banners and then those that the screen asks for, within a StackFrame that
 * minds the margin. Each banner is mounted without props and returns nothing when it doesn't
 * apply, so being in the list doesn't mean being visible. The order on screen is that of the keys
 * in the two tables.
 */
import { memo, type ComponentType } from 'react'
import type { ViewProps } from 'react-native'
import { useSelector } from 'react-redux'
import { isUKRegulatoryBannerVisibleSelector } from '@veltra/app-shared/flags/featureSelectors'
import type { SpacingStep } from '@veltra/design/tokens/metrics'
import { lazyPart } from '@veltra/navigation/lazyScreen'
import { BelgiumRegulatoryBanner } from './BelgiumRegulatoryBanner'
import { DeltaPreRemediationBanner } from './DeltaPreRemediationBanner'
import { PairStatusBanner } from './PairStatusBanner'
import { StackFrame } from './StackFrame'
import { StakeRestrictedBanner } from './StakeRestrictedBanner'
import {
  AccountAwaitedBanner,
  ConnectionStatusBanner,
  FuturesStatusBanner,
  SystemStatusBanner,
  WebSocketProblemsBanner,
} from './statusBanners'
import { UKRegulatoryBanner } from './UKRegulatoryBanner'

/**
 * Mounted on each screen that has the stack, above the requested ones. A new entry shows without
 * any screen asking for it.
 */
const ALWAYS = {
  'connection-status': ConnectionStatusBanner,
  'system-status': SystemStatusBanner,
  'web-socket-problems': WebSocketProblemsBanner,
  'account-awaited': AccountAwaitedBanner,
} satisfies Record<string, ComponentType>

/**
 * The keys are what screens pass in `extraBanners`, and their order here is the order on screen.
 */
const ON_REQUEST = {
  // Words time spans in every language, which makes it large.
  gsl: lazyPart(() => import('./GSLBanner').then(module => module.GSLBanner)),
  'futures-status': FuturesStatusBanner,
  'pair-status': PairStatusBanner,
  'belgium-regulatory': BelgiumRegulatoryBanner,
  'uk-regulatory': UKRegulatoryBanner,
  'delta-pre-remediation': DeltaPreRemediationBanner,
  'stake-restricted': StakeRestrictedBanner,
} satisfies Record<string, ComponentType>

export type ExtraBanner = keyof typeof ON_REQUEST

export type TopBannersProps = ViewProps & {
  /** What the screen shows beside the state of the connection and the exchange. The order doesn't matter. */
  extraBanners?: readonly (ExtraBanner | undefined)[]
  gap?: SpacingStep
  spacingTop?: SpacingStep
  spacingHorizontal?: SpacingStep
}

const NONE: readonly ExtraBanner[] = []

/**
 * The memo compares shallowly, so a screen that writes its `extraBanners` array inline makes the
 * stack render each time.
 */
export const TopBannerStack = memo(
  ({ extraBanners = NONE, gap = 2, spacingTop, spacingHorizontal = 3, ...container }: TopBannersProps) => {
    // Mounted here without `dismissable`, the UK banner depends on this flag alone. So its showing
    // is known before anything is measured, and the margin can be there from the start.
    const isUKBannerVisible = useSelector(isUKRegulatoryBannerVisibleSelector)
    // Filtering the table, rather than looking up each wanted id, keeps the fixed order and drops
    // undefined, repeated and unknown ids. Asking for `uk-regulatory` before `belgium-regulatory`
    // still puts the Belgian one first.
    const requested = Object.entries(ON_REQUEST).filter(([id]) => extraBanners.includes(id as ExtraBanner))
    return (
      <StackFrame
        startsWithMargin={isUKBannerVisible && extraBanners.includes('uk-regulatory')}
        container={container}
        // Screen readers tell of what comes up.
        layout={{ gap, spacingTop, spacingHorizontal, 'aria-live': 'polite' }}
      >
        {[...Object.entries(ALWAYS), ...requested].map(([id, Banner]) => (
          <Banner key={id} />
        ))}
      </StackFrame>
    )
  },
)
