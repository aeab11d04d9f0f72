import { getCommonAssetName } from '@veltra/api/assetNames'
import type { DepositMethod, WithdrawalMethod } from '@veltra/api/operations/fundingRecords'
import { formatPercentage, type NumberFormatter } from '@veltra/app-shared/formatting/numberFormatter'
import { FundingMode } from './fundingMode'

type Method = Partial<DepositMethod & WithdrawalMethod>
type Translate = (key: string, values?: Record<string, unknown>) => string
type Formatter = Pick<NumberFormatter, 'formatToParts'>

/** Whether Fidor Bank carries out the transfer. */
export const isFidor = (methodName?: string) => /\bfidor\b/i.test(methodName ?? '')

/** The bank out of a method's name: "Clear Junction" out of "Clear Junction (SEPA)". */
export const getName = ({ fullName }: { fullName: string }) => {
  if (isFidor(fullName)) return 'Fidor Bank'
  const [outside = '', inside = outside] = fullName.split(/[()]/).map(piece => piece.trim())
  // "ACH (Silvergate)" has them the other way round.
  return fullName.includes('ACH') ? inside : outside
}

/** Names of the networks by which methods transfer, by the method or by asset and method. */
export type DisplayMapper = Readonly<Record<string, string | Readonly<Record<string, string>> | undefined>>

const getDisplayMethod = (fullName: string, asset: string, mapper: DisplayMapper) => {
  const ofAsset = mapper[asset]
  const label = typeof ofAsset === 'object' ? ofAsset[fullName] : mapper[fullName]
  return typeof label === 'string' ? label : undefined
}

/** How the method transfers, and by whom. */
export const getFundingDisplayNames = (method: Method | undefined, asset: string, mapper: DisplayMapper) => {
  const fullName = method?.name_display ?? method?.name ?? ''
  return {
    transferMethod: getDisplayMethod(fullName, asset, mapper) ?? fullName,
    name: getName({ fullName }),
  }
}

/** "0.0005 BTC fee", "1 USD + 1.5% fee" or "No fee". */
export const getFeeText = (method: Method, formatter: Formatter, assetName: string, t: Translate) => {
  const fixed = Number(method.fee ?? 0)
  const percentage = Number(method.fee_percentage ?? 0)
  const parts = [
    fixed > 0 && `${formatter.formatToParts(fixed).formattedValue} ${assetName}`,
    percentage > 0 && formatPercentage(percentage, false, true),
  ].filter(Boolean)
  return parts.length === 0
    ? t('FUNDING.ZERO_FEE')
    : t('FUNDING.FEE_EQUATION', { equation: parts.join(' + ') })
}

/** "10.00 EUR minimum" */
export const getMinimumAmountText = (
  { limits }: Method,
  formatter: Formatter,
  assetName: string,
  t: Translate,
) => {
  const minimum = Number(limits?.minimum ?? 0)
  if (!(minimum > 0)) return t('Funding.depositDetails.noMin')
  const amount = `${formatter.formatToParts(minimum).formattedValue} ${assetName}`
  return t('FUNDING.LIMITS.X_MINIMUM', { amount })
}

interface Minimum {
  assetId: string
  mode: FundingMode
  method: Method
  t: Translate
}

/** The least that can be moved, as the exchange writes it but for its last zeros. Nothing where there is none. */
export const parseFundingMethodMinimum = ({ assetId, mode, method, t }: Minimum) => {
  const minimum = mode === FundingMode.Deposit ? method.limits?.minimum : method.min_amount
  const amount = String(minimum ?? '')
    .replace(/(\.\d*?)0+$/, '$1')
    .replace(/\.$/, '')
  if (!(Number(amount) > 0)) return undefined
  return t('Funding.selectCryptoFundingNetwork.limits.minimum', {
    amount,
    asset: getCommonAssetName(assetId),
  })
}
