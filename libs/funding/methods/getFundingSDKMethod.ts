import type { AccountSettings } from '@veltra/api/operations/accountRecords'
import type { AccountLimits } from '@veltra/api/operations/fundingRecords'
import type { NumberValue } from '@veltra/framework/NumberValue'
import type { FundingMode } from '../fundingMode'
import { getDefaultInputAmountType, getMethodFees } from './fees'
import { getTexts, type Wording } from './getTexts'
import { calculateFundingLimits } from './limits'
import { getFlowKey, getMethodConfig, getNetworkInfo } from './methodRecord'
import { createSupportArticleUrl, filterCMSNetworkWarnings, getIcon, getMethodCategory } from './presentation'
import { getProcessingTime } from './processingTimes'
import type {
  CMSNetworkWarning,
  FundingAssetInfo,
  FundingMethodRecord,
  FundingMethodsConfig,
  FundingSDKMethod,
  PlaidSchema,
} from './types'

/** The app, as the exchange's content service knows it. */
export const FUNDING_PLATFORM = 'ZX'

/** What is known beside the method itself. */
export interface MethodSurroundings {
  mode: FundingMode
  assetInfo?: FundingAssetInfo
  accountSettings?: AccountSettings
  /** Of the account, in the method's asset. */
  limits?: AccountLimits
  fundingMethodsConfig?: FundingMethodsConfig
  /** Present when the content service has the say over warnings. */
  cmsNetworkWarnings?: readonly CMSNetworkWarning[]
  wording: Wording
  plaidSchema?: PlaidSchema
  /** What arrives of an amount, as the exchange counts it. Without it, the method's rates tell. */
  getNetAmount?: (total: NumberValue) => NumberValue | undefined
}

const SUPPORT_LANGUAGE = 'en-us'

/** All that the app shows of a method, and reckons with. */
export const getFundingSDKMethod = (
  methodModel: FundingMethodRecord,
  surroundings: MethodSurroundings,
): FundingSDKMethod => {
  const { mode, assetInfo, accountSettings, limits, fundingMethodsConfig, wording, plaidSchema } =
    surroundings
  const { cmsNetworkWarnings, getNetAmount } = surroundings
  const { asset, name } = methodModel
  const isFiat = assetInfo?.isFiat
  const config = getMethodConfig(fundingMethodsConfig, { mode, asset, method: name })
  const flowKey = getFlowKey({ mode, isFiat, methodModel })
  const category = getMethodCategory({ method: name, isFiat })
  const processingTime = getProcessingTime({ methodModel, methodConfig: config, flowKey, plaidSchema })
  const calculatedLimits =
    assetInfo &&
    calculateFundingLimits({ mode, methodModel, limits, assetInfo, flowKey, plaidSchema }, getNetAmount)
  const network = getNetworkInfo(methodModel)

  return {
    mode,
    asset,
    name,
    flowKey,
    config,
    calculatedLimits: { data: calculatedLimits, isLoading: !assetInfo },
    fees: getMethodFees(methodModel),
    category,
    processingTime,
    supportArticleURL: createSupportArticleUrl(config.supportArticleID, SUPPORT_LANGUAGE),
    inputAmountType: getDefaultInputAmountType({ mode, isFiat }),
    texts: getTexts(
      {
        mode,
        methodModel,
        methodConfig: config,
        assetInfo,
        category,
        flowKey,
        calculatedLimits,
        processingTime,
        warningsPortableText:
          cmsNetworkWarnings &&
          filterCMSNetworkWarnings(
            {
              mode,
              asset,
              method: methodModel,
              country: accountSettings?.country,
              platform: FUNDING_PLATFORM,
            },
            cmsNetworkWarnings,
          ),
      },
      wording,
    ),
    icon: getIcon({ methodModel, isFiat, flowKey }),
    crypto: isFiat
      ? undefined
      : {
          networkName: network?.network,
          requiredConfirmations: network?.confirmations ? Number(network.confirmations) : undefined,
        },
    models: { method: methodModel, assetInfo, accountSettings, limits },
  }
}
