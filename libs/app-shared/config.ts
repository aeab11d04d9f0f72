import { buildEnvironment } from '@veltra/platform/buildEnvironment'

const SERVICE_VALUES = [
  'VELTRA_WEBSOCKETS_V2_URL',
  'VELTRA_USER_AGENT',
  'VELTRA_USER_AGENT_OVERRIDE',
  'SENTRY_DSN',
  'SENTRY_ENV',
  'SENTRY_TRACES_SAMPLE_RATE',
  'LAUNCHDARKLY_MOBILE_KEY',
  'LAUNCHDARKLY_MOBILE_KEY_DEV',
  'LAUNCHDARKLY_SECONDARY_KEYS',
  'LAUNCHDARKLY_SECONDARY_KEYS_DEV',
  'SIFT_ACCOUNT_ID',
  'SIFT_BEACON_KEY',
  'SARDINE_CLIENT_ID',
  'SARDINE_ENVIRONMENT',
  'SEGMENT_APP_KEYS',
  'SEGMENT_APP_KEYS_DEV',
  'PLAID_REDIRECT_URL',
  'VELTRA_AGREEMENT_STAKING_JP_URL',
  'VELTRA_TERMS_CRYPTO_LOAN_JP_1_URL',
  'VELTRA_TERMS_CRYPTO_LOAN_JP_2_URL',
  'VELTRA_TERMS_CRYPTO_LOAN_JP_ETH_1_URL',
  'VELTRA_EMI_URL',
  'VELTRA_FUTURES_RESTRICTED_URL',
  'VELTRA_POST_STAKING_AT_VELTRA',
  'DEFAULT_POLLING_INTERVAL_MS',
  'UID_SALT',
] as const

/** Articles, categories and forms of the help centre. */
const HELP_CENTRE_IDS = [
  'VELTRA_NEW_TICKET_ARTICLE_ID',
  'VELTRA_MARGIN_CALL_ARTICLE_ID',
  'VELTRA_SUPPORT_DEPOSIT_CRYPTO_ARTICLE_ID',
  'VELTRA_SUPPORT_SECURE_2FA_ARTICLE_ID',
  'VELTRA_SUPPORT_FUNDING_2FA_ARTICLE_ID',
  'VELTRA_SUPPORT_STAKING_CATEGORY_ID',
  'VELTRA_SUPPORT_PLAID_ARTICLE_ID',
  'VELTRA_SUPPORT_MAXIMUM_LEVERAGE_ARTICLE_ID',
  'VELTRA_SUPPORT_MARGIN_ARTICLE_ID',
  'VELTRA_SUPPORT_OTHER_ORDERS_OPTIONS_ARTICLE_ID',
  'VELTRA_SUPPORT_SECURITY_KEY_ARTICLE_ID',
  'VELTRA_SUPPORT_AUTHENTICATOR_APP_ARTICLE_ID',
  'VELTRA_SUPPORT_FAT_FINGER_ARTICLE_ID',
  'VELTRA_SUPPORT_MARGIN_ALLOWANCE_LIMITS_ARTICLE_ID',
  'VELTRA_SUPPORT_INSUFFICIENT_MARGIN_ARTICLE_ID',
  'VELTRA_GLOBAL_SETTING_LOCK_ARTICLE_ID',
  'VELTRA_INTENDED_BENEFICIARY_ARTICLE_ID',
  'VELTRA_SECURITY_ARTICLES_CATEGORY_ID',
  'VELTRA_ONCHAIN_ARTICLE_ID',
  'VELTRA_ELEGIBILITY_CRITERIA_ARTICLE_ID',
  'VELTRA_OPTIN_REWARDS_ARTICLE_ID',
  'VELTRA_ETH_STAKING_ARTICLE_ID',
  'VELTRA_FLOW_STAKING_ARTICLE_ID',
  'VELTRA_CLIENT_CERTIFICATION_ARTICLE_ID',
  'VELTRA_CANADA_MARGIN_CERTIFICATION_ARTICLE_ID',
  'VELTRA_USA_MARGIN_CERTIFICATION_ARTICLE_ID',
  'VELTRA_CANADA_AQUISITION_LIMIT_ARTICLE_ID',
  'VELTRA_SUPPORT_AUTH_FORM_ID',
  'VELTRA_FIDOR_ARTICLE_ID',
  'VELTRA_VERIFICATION_LEVELS_ARTICLE_ID',
] as const

const SWITCHES = [
  'IS_RELEASE',
  'QA_MODE',
  'E2E_MODE',
  'ENABLE_FUNDING_CRYPTO',
  'ENABLE_FUNDING_FIAT',
  'ENABLE_PUSH_NOTIFICATIONS',
  'ENABLE_REQUEST_SIGN_IN_TFA_ON_WITHDRAW',
  'ENABLE_STAKING',
  'ENABLE_FUNDING_PLAID_PAYMENT_INITIATION',
  'ENABLE_NATIVE_ONBOARDING',
] as const

/** Spare developers the typing. A release never has them. */
const DEVELOPER_DEFAULTS = ['DEFAULT_USERNAME', 'DEFAULT_TFA'] as const

const readTexts = <Key extends string>(keys: readonly Key[]) =>
  Object.fromEntries(keys.map(key => [key, buildEnvironment[key]])) as Record<Key, string | undefined>

/** "security-key" for "VELTRA_SUPPORT_SECURITY_KEY_ARTICLE_ID". */
const nameOf = (key: string) =>
  key
    .replace(/^VELTRA_(SUPPORT_)?|_(ARTICLE|CATEGORY|FORM)_ID$/g, '')
    .toLowerCase()
    .replaceAll('_', '-')

/** The sandbox has a page for whatever the app leads to, so each is named after its value. */
const readIds = <Key extends string>(keys: readonly Key[]) => {
  const names = buildEnvironment.SANDBOX_URL ? keys.map(key => [key, nameOf(key)]) : []
  const given = Object.entries(readTexts(keys)).filter(([, id]) => id)
  return Object.fromEntries([...names, ...given]) as Partial<Record<Key, string>>
}

const readSwitches = <Key extends string>(keys: readonly Key[]) =>
  Object.fromEntries(keys.map(key => [key, buildEnvironment[key] === 'true'])) as Record<Key, boolean>

const siteOrigin = buildEnvironment.VELTRA_URL ?? buildEnvironment.VELTRA_IAPI_URL ?? ''
const statusOrigin = buildEnvironment.VELTRA_STATUS_PAGE_URL ?? siteOrigin

const PAGES = {
  VELTRA_QUALTRICS_SURVEY_ID: 'SV_blvVltVtavhRCGa',
  VELTRA_ON_CHAIN_STAKING_URL: '360037682011-Overview-of-On-chain-staking-on-Veltra',
  VELTRA_OPT_IN_REWARDS_URL: '360044886311-Overview-of-Opt-In-Rewards-on-Veltra',
  VELTRA_CANADA_PLATFORM_RISK_MANAGEMENT_DISCLAIMER_URL: 'ca-disclaimers#prs',
  CANADA_TERMS_URL: `${siteOrigin}/legal/ca-terms`,
  CANADA_PRIVACY_URL: `${siteOrigin}/legal/privacy`,
  CANADA_DISCLAIMERS_URL: `${siteOrigin}/legal/ca-disclaimers`,
  CANADA_ASSET_STATEMENTS_URL: `${siteOrigin}/legal/ca-asset-statements`,
  BE_REGULATORY_DISCLAIMER_URL: `${siteOrigin}/legal/be-disclaimer`,
  UK_REGULATORY_DISCLAIMER_URL: `${siteOrigin}/legal/uk/disclaimer`,
  VELTRA_STATUS_URL: `${statusOrigin}/`,
  CUSTODIAN_ACCOUNT_URL: `${siteOrigin}/learn/open-a-custody-account`,
}

/** What a feature flag is worth until the remote flag service has answered. */
const FLAG_DEFAULTS = {
  enableInAppSupport: false,
  enableSelfCertification: false,
  expressVerificationEnabled: false,
  fundingVerifiedExperiment: 'NOT_IN_EXPERIMENT',
  baseAssetsFilterEnabled: true,
  marketFXPairsExceptionIcons: [] as string[],
  enableWebSocketProblemsBanner: false,
  newExpressTierLimitsEnabled: false,
  intendedBeneficiaryEnabled: false,
  pushNotificationsSettingsEnabled: true,
  brazeTrackingEnabled: false,
  alongsideBathyIceland: false,
  fundingMethodNameMapper: {
    ETH: {
      'Ethereum (ERC20)': 'Ethereum (Smart Contract)',
      Ether: 'Ethereum (Smart Contract)',
      'Ether (Hex)': 'Ethereum (Native)',
      'Arbitrum One': 'Arbitrum One',
    },
    XLM: { 'Stellar XLM': 'Stellar (Memo)', 'Stellar XLM (muxed)': 'Stellar (Muxed)' },
  } as Record<string, Record<string, string>>,
  fundingMethodDisplayMapper: {
    SEPA: 'SEPA',
    'Etana Custody': 'ETANA',
    'Arbitrum One': 'ARBITRUM',
    'Stellar XLM': 'MEMO',
    'Stellar XLM (muxed)': 'MUXED',
    'Polygon (MATIC)': 'ETHEREUM',
    USDC: 'ETHEREUM',
    'Polygon Native': 'POLYGON',
    Ether: 'ETHEREUM',
  } as Record<string, string>,
  pnlChartTypes: { all: ['futures', 'spot', 'staking'], futures: ['futures'], spot: ['spot'] },
  historicalBalanceChartTypes: {
    all: ['multi-futures-cash', 'multi-futures-unrealized-pnl', 'spot', 'staking'],
    earn: ['staking'],
    futures: ['multi-futures-cash', 'multi-futures-unrealized-pnl'],
    spot: ['spot'],
  },
  showReduceOnlyWarning: { spot: false, futures: true },
}

/** The app's build values. A switch is on only for the text "true". */
export const config = {
  ...readTexts(SERVICE_VALUES),
  ...readIds(HELP_CENTRE_IDS),
  ...(buildEnvironment.IS_RELEASE === 'true' ? {} : readTexts(DEVELOPER_DEFAULTS)),
  ...readSwitches(SWITCHES),
  ...PAGES,
  ...FLAG_DEFAULTS,
}
