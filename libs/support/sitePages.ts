/*
 * Builds the web addresses that the app opens. A page's name leads through PAGES to a site and a
 * path, the site leads through ORIGINS to an origin, and getSiteUrl joins them with query and
 * anchor. Code that knows its own path can call getSiteUrl directly. The origins are fixed when
 * the module loads, so later changes to the build environment have no effect.
 */
import { buildEnvironment } from '@veltra/platform/buildEnvironment'

/**
 * Only null or undefined moves on to the next candidate. With neither address set, the result has
 * no origin and begins with the path.
 */
const siteOrigin = buildEnvironment.VELTRA_URL ?? buildEnvironment.VELTRA_IAPI_URL ?? ''

/** Where a build names no site of its own, the exchange's answers for it. */
const ORIGINS = {
  site: siteOrigin,
  helpCentre: buildEnvironment.VELTRA_SUPPORT_URL ?? siteOrigin,
  blog: buildEnvironment.VELTRA_BLOG_URL ?? siteOrigin,
  status: buildEnvironment.VELTRA_STATUS_PAGE_URL ?? siteOrigin,
  nft: buildEnvironment.VELTRA_NFT_URL ?? siteOrigin,
  plaid: buildEnvironment.PLAID_URL ?? siteOrigin,
  survey: buildEnvironment.VELTRA_SURVEY_URL ?? siteOrigin,
  content: buildEnvironment.VELTRA_CONTENT_URL ?? siteOrigin,
  video: buildEnvironment.VELTRA_VIDEO_URL ?? siteOrigin,
}
type Site = keyof typeof ORIGINS
type UrlQuery = Readonly<Record<string, string>>

/**
 * Marks a visit as coming from the app. In getSiteUrl a query passed by the caller replaces this
 * as a whole, so passing {} gives an address without any query, whereas getPageUrl merges the two.
 */
const FROM_APP = { utm_source: 'app' }

/** The path may end in an anchor. */
export const getSiteUrl = (site: Site, path: string, query: UrlQuery = FROM_APP) => {
  // The anchor is taken off first because a query written after it would belong to the fragment.
  // "/legal/ca-disclaimers#prs" becomes "/legal/ca-disclaimers" and "prs", and the query goes
  // between them.
  const [pathname = '', anchor] = path.split('#')
  // URLSearchParams escapes the values, so callers pass them raw: "a&b" becomes "a%26b". Escaping
  // them beforehand would do it twice.
  const search = new URLSearchParams(query).toString()
  // An empty query or a missing anchor also drops its "?" or "#".
  return `${ORIGINS[site]}${pathname}${search && `?${search}`}${anchor ? `#${anchor}` : ''}`
}

/** The pages that the app opens by name. */
const PAGES = {
  status: ['status', ''],
  tokenizedStocks: ['site', '/features/tokenized-stocks'],
  feeSchedule: ['site', '/features/fee-schedule'],
  terms: ['site', '/legal'],
  privacy: ['site', '/legal/privacy'],
  blogPreContractJapan: ['blog', '/pre-contract-document-japan'],
  blogJapan: ['blog', '/japan'],
  blogSecurityLabs: ['site', '/features/security/veltra-security-labs'],
  blogHaltXrp: ['blog', '/post/7450/veltra-to-halt-xrp-trading-for-u-s-residents'],
  learnMoreAboutDCA: ['site', '/learn/finance/dollar-cost-averaging'],
  learnLightningNetwork: ['site', '/learn/lightning-network'],
  learnSecurityVideos: ['site', '/learn/videos/crypto-security-guide'],
  plaidTerms: ['plaid', '/legal/#end-user-services-agreement-uk'],
  plaid: ['plaid', ''],
  canadaToS: ['site', '/legal/ca-asset-statements'],
  canadaOnboardingToS: ['site', '/legal/ca-terms'],
  canadaOnboardingDisclaimers: ['site', '/legal/ca-disclaimers'],
  canadaOnboardingPRS: ['site', '/legal/ca-disclaimers#prs'],
  learn: ['site', '/learn'],
  signUp: ['site', '/sign-up'],
  verify: ['site', '/u/verify'],
  bypassOtp: ['site', '/bypass-otp'],
  forgotUsername: ['site', '/forgot-username'],
  forgotPassword: ['site', '/forgot-password'],
  securityInfo: ['site', '/features/security'],
  referrals: ['site', '/referrals'],
  deposit: ['site', '/u/funding/deposit'],
  gsl: ['site', '/u/security/gsl'],
  home: ['site', ''],
  nft: ['nft', ''],
  belgiumDisclaimer: ['site', '/legal/be-disclaimer'],
  gbDisclaimer: ['site', '/legal/uk/disclaimer'],
  gbDisclaimerPastPerformance: ['site', '/legal/uk/asset-statements'],
  helpCenter: ['helpCentre', '/hc'],
  phoneSupport: ['helpCentre', '/hc/en-us/articles/115013099227-How-to-contact-Veltra-Phone-Support'],
  ukDisclaimer: ['site', '/legal/uk/disclaimer'],
  ukInvestorEducation: ['site', '/legal/uk/investor-education'],
  suitabilityWarnings: ['helpCentre', '/hc/articles/suitability-warnings'],
  learnFutures: ['site', '/learn/trading/futures-trading'],
  futuresMargin: ['helpCentre', '/hc/en-us/articles/4844429542676-Trading-Multi-Collateral-Futures'],
  futuresTerms: ['content', '/files/51n36hrp/support-center/5d0f9ecb420db7b06dfee182c6ee3b33efaa1115.pdf'],
  futuresVideo: ['video', '/embed/pCVnpZee5Pk'],
  stakingVideo: ['video', '/embed/how-staking-works'],
  learnMarketCap: ['site', '/learn/finance/market-cap'],
  supportBankingCircle: ['helpCentre', '/hc/en-us/articles/banking-circle'],
  withdrawalHold: [
    'helpCentre',
    '/hc/en-us/articles/360000389606-Why-is-there-a-withdrawal-hold-on-my-account-',
  ],
  staticPassword2FA: [
    'helpCentre',
    '/hc/en-us/articles/360000570223-Using-a-Static-Password-for-two-factor-authentication-2FA-',
  ],
  authenticatorApp2FA: ['helpCentre', '/hc/en-us/articles/360000444903-What-is-an-Authenticator-App-'],
  securityKey2FA: [
    'helpCentre',
    '/hc/en-us/articles/360000570283-Using-a-Security-Key-for-two-factor-authentication-2FA-',
  ],
} satisfies Record<string, readonly [Site, path: string]>

/**
 * The names come from the table itself, since satisfies checks the entries without widening the
 * keys to string. A new entry is at once a valid page.
 */
export type SitePage = keyof typeof PAGES

export const getPageUrl = (page: SitePage, query?: UrlQuery) => {
  const [site, path] = PAGES[page]
  // The caller's query is spread last, so it wins: { utm_source: 'trade-app', tier: 'a&b' } gives
  // "?utm_source=trade-app&tier=a%26b". Without one, only utm_source=app remains.
  return getSiteUrl(site, path, { ...FROM_APP, ...query })
}
