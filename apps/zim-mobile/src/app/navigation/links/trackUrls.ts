import { trackEvent } from '@veltra/app-shared/tracking'

const EVENTS = [
  ['goToMarkets', 'Deep link: See Veltra markets'],
  ['goToPair/', 'Deep link: See Market details for '],
  ['goToBalances', 'Deep link: See Balances'],
  ['zim-mobile-activate-account', 'Onboarding - Activate account: Deeplink'],
  ['zim-mobile-reset-password', 'Onboarding - New password: Deeplink'],
  ['new-device-sign-in', 'Deep link: Device Approval'],
  ['goToStake', 'Deep link: Staking'],
  ['goToFutures', 'Deep link: Futures'],
] as const

/** Tells analytics which links users follow. */
export const trackUrls = (url: string) => {
  for (const [word, event] of EVENTS) {
    if (!url.includes(word)) continue
    const market = word === 'goToPair/' ? url.split(word)[1]?.split(/[?#]/)[0] : ''
    trackEvent(event + (market ?? '').toUpperCase())
  }
}
