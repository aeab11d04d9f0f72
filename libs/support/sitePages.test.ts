/*
 * Checks the addresses of named pages: the default utm_source, a caller's query that overrides and
 * extends it, and an anchor that ends up behind the query.
 */
import { expect, it, vi } from 'vitest'
import { getPageUrl } from './sitePages'

// Hoisted above the imports, because sitePages reads its origins while it loads.
vi.mock('@veltra/platform/buildEnvironment', () => ({
  buildEnvironment: { VELTRA_URL: 'https://exchange.test', VELTRA_SUPPORT_URL: 'https://help.test' },
}))

it.each([
  [getPageUrl('terms'), 'https://exchange.test/legal?utm_source=app'],
  [getPageUrl('helpCenter'), 'https://help.test/hc?utm_source=app'],
  [
    getPageUrl('verify', { utm_source: 'trade-app', tier: 'a&b' }),
    'https://exchange.test/u/verify?utm_source=trade-app&tier=a%26b',
  ],
  [getPageUrl('canadaOnboardingPRS'), 'https://exchange.test/legal/ca-disclaimers?utm_source=app#prs'],
])('writes %s', (url, expected) => expect(url).toBe(expected))
