import { getSiteUrl } from '@veltra/support/sitePages'
import type { FundingMode } from '../fundingMode'
import { FundingFlowKey, FundingMethodCategory, FundingSDKIconType } from './kinds'
import { getNetworkInfo, legacyToModernAsset } from './methodRecord'
import { METHOD_NAMES_REGEXES } from './names'
import type { CMSNetworkWarning, FundingMethodRecord, FundingSDKIcon } from './types'

const ICON_OF_FLOW: Partial<Record<FundingFlowKey, FundingSDKIconType>> = {
  [FundingFlowKey.PayPalDeposit]: FundingSDKIconType.PayPal,
  [FundingFlowKey.PlaidEUDeposit]: FundingSDKIconType.PlaidEU,
  [FundingFlowKey.PlaidUSDeposit]: FundingSDKIconType.PlaidUS,
  [FundingFlowKey.PlaidUSWithdrawal]: FundingSDKIconType.PlaidUS,
  [FundingFlowKey.InteracETransferDeposit]: FundingSDKIconType.Interac,
  [FundingFlowKey.InteracETransferWithdrawal]: FundingSDKIconType.Interac,
  [FundingFlowKey.EtanaCustodyDeposit]: FundingSDKIconType.EtanaCustody,
}

interface PicturedMethod {
  methodModel: FundingMethodRecord
  flowKey?: FundingFlowKey
  isFiat?: boolean
}

export const getIcon = ({ methodModel, flowKey, isFiat }: PicturedMethod): FundingSDKIcon | undefined => {
  const type = flowKey && ICON_OF_FLOW[flowKey]
  if (type) return { type }
  if (isFiat) return { type: FundingSDKIconType.Bank }
  const networkName = getNetworkInfo(methodModel)?.network
  return networkName
    ? { type: FundingSDKIconType.Network, networkName, networkAsset: methodModel.asset }
    : undefined
}

const NAMES = METHOD_NAMES_REGEXES
const DIRECT = [NAMES.PLAID, NAMES.PAYPAL, NAMES.INTERAC_E_TRANSFER, NAMES.ETANA_CUSTODY]
const ABROAD = [NAMES.SWIFT, NAMES.FIDOR_WIRE, NAMES.DELTEC, NAMES.INTERNATIONAL_SUFFIX]

/** Coins have none. */
export const getMethodCategory = ({ method, isFiat }: { method?: string; isFiat?: boolean }) => {
  if (!isFiat || !method) return undefined
  const matches = (pattern: RegExp) => pattern.test(method)
  if (DIRECT.some(matches)) return FundingMethodCategory.direct
  if (matches(NAMES.DOMESTIC_SUFFIX)) return FundingMethodCategory.domestic
  if (ABROAD.some(matches)) return FundingMethodCategory.international
  return matches(NAMES.SEN_SUFFIX) ? FundingMethodCategory.other : FundingMethodCategory.domestic
}

export const createSupportArticleUrl = (articleId?: string, locale?: string) =>
  articleId && getSiteUrl('helpCentre', `/hc/${locale ? `${locale}/` : ''}articles/${articleId}`, {})

interface Circumstances {
  mode: FundingMode
  asset: string
  method: FundingMethodRecord
  /** Of the user. */
  country?: string
  platform: string
}

/** Those that apply. */
export const filterCMSNetworkWarnings = (
  { mode, asset, method, country, platform }: Circumstances,
  warnings: readonly CMSNetworkWarning[] = [],
) => {
  const holds = (list: readonly string[] | undefined, value?: string) =>
    !list?.length || (value !== undefined && list.includes(value))
  return warnings
    .filter(
      it =>
        it.mode === mode &&
        holds(it.assets, legacyToModernAsset(asset)) &&
        holds(it.networks, getNetworkInfo(method)?.network) &&
        holds(it.countries, country) &&
        holds(it.platforms, platform),
    )
    .map(({ text }) => text)
}
