import './edition'
import '@veltra/api/texts'
import '@veltra/app-shared/appPackage'
import '@veltra/authentication'
import '@veltra/charts/texts'
import '@veltra/common-components/texts'
import '@veltra/funding'
import '@veltra/market-data/assetsModule'
import '@veltra/notifications'
import '@veltra/onboarding'
import '@veltra/orders/texts'
import '@veltra/portfolio/texts'
import '@veltra/user-account'
import '@veltra/web-socket/webSocketPackage'
import { enableInAppSupportSelector } from '@veltra/app-shared/flags/featureSelectors'
import { PhrasePlugin } from '@veltra/app-shared/intl/phrase/PhrasePlugin'
import { zendeskMessagingService } from '@veltra/support/chat/ZendeskMessagingService'
import '@veltra/support/chat/inAppSupportModule'
import { OpenSupportService } from '@veltra/support/helpCentre/OpenSupportService'
import { buildConfig } from '@veltra/framework/buildConfig'
import { moduleManager } from '@veltra/framework/moduleManager'
import { device } from '@veltra/platform/device'
import { supportChat } from '@veltra/platform/supportChat'
import { InternalApi } from './api/InternalApi'
import { accessHeaders as headers } from './api/requestConfig'

const { configureModule } = moduleManager

const OpenSupport = new OpenSupportService()

/** Texts corrected since the build. */
const textPlugins = [
  PhrasePlugin.withConfig({
    distribution: buildConfig.PHRASE_DISTRIBUTION_ID,
    environments: { prod: buildConfig.PHRASE_ENVIRONMENT_ID, dev: buildConfig.PHRASE_ENVIRONMENT_ID_DEV },
    version: device.version,
    fileFormat: 'i18next_4',
    namespace: 'translation',
  }),
  PhrasePlugin.withConfig({
    distribution: buildConfig.SHARED_PHRASE_DISTRIBUTION_ID,
    environments: {
      prod: buildConfig.SHARED_PHRASE_ENVIRONMENT_ID,
      dev: buildConfig.SHARED_PHRASE_ENVIRONMENT_ID_DEV,
    },
    version: device.version,
    fileFormat: 'i18next_4',
    namespace: 'shared',
  }),
]

configureModule('app', {
  api: InternalApi,
  openSupport: OpenSupport,
  appMinVersionFeatureFlagAlias: 'APP_MIN_VERSION',
  appQuotes: ['USD', 'EUR', 'GBP', 'JPY', 'CAD', 'CHF', 'AUD', 'XBT', 'ETH', 'USDT', 'USDC', 'DAI', 'DOT'],
  languageSwitcherAlias: 'permanentEquipRelevance',
  enabledLocalesAlias: 'deterBelongMultiply',
  phraseOverTheAirEnvAlias: 'horseFlakesRun',
  euMandatoryDeviceApprovalFeatureFlagAlias: 'shallNotPass',
  accountSecurityScreenAlias: 'ponytaMeowthScyther',
})
configureModule('funding', {
  defaultDepositAddressesBlacklist: ['PosConnect', 'SynapsePay (US Wire)', 'Interac', 'Bitcoin Lightning'],
})
configureModule('inAppSupport', {
  zendeskMessagingService,
  enabledSelector: state => supportChat.isThere && enableInAppSupportSelector(state),
  inAppSupportFeatureFlagAlias: 'enableInAppSupport',
})
configureModule('intl', { i18next: { plugins: textPlugins, options: { react: { bindI18nStore: 'added' } } } })
configureModule('userAccount', { zendeskTagPrefix: 'zim' })
configureModule('withdrawal', {
  requestSignInTfaOnWithdrawAlias: 'ENABLE_REQUEST_SIGN_IN_TFA_ON_WITHDRAW',
  defaultWithdrawalMethodBlacklist: ['Bitcoin Lightning'],
})
configureModule('plaidUS', {
  androidPackageName: device.bundleId,
  plaidRedirectUrl: '/plaid/mobile-redirect/zim',
})
configureModule('webSocket', {
  v1: {
    public: { url: buildConfig.VELTRA_WEBSOCKETS_URL, headers },
    private: { url: buildConfig.VELTRA_WEBSOCKETS_AUTH_URL, headers },
  },
  v2: { private: { url: buildConfig.VELTRA_WEBSOCKETS_AUTH_V2_URL, headers } },
  v2Frontend: { public: { url: buildConfig.VELTRA_WEBSOCKETS_V2_FRONTEND_URL, headers } },
  futures: { url: buildConfig.VELTRA_FUTURES_WEBSOCKETS_URL },
  futuresStatus: { url: buildConfig.VELTRA_FUTURES_STATUS_WEBSOCKETS_URL },
})
