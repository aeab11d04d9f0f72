import type { AccountSettings } from '@veltra/api/operations/accountRecords'
import { recordError } from '@veltra/app-shared/recordError'
import { getSiteUrl } from '@veltra/support/sitePages'
import { readDecimal } from './decimals'
import { FundingFlowKey } from './kinds'
import { isDepositMethod } from './methodRecord'
import { METHOD_NAMES } from './names'
import { getMiscellaneous, readEither } from './rollingLimits'
import type { FlowSpecificInfo, FundingMethodRecord, PlaidUSBankInfo } from './types'

const SEPA: readonly string[] = [METHOD_NAMES.BANKING_CIRCLE_SEPA, METHOD_NAMES.BANKING_CIRCLE_SEPA_UK]
const FPS: readonly string[] = [METHOD_NAMES.BANKING_CIRCLE_FPS, METHOD_NAMES.BANKING_CIRCLE_FPS_UK]

const getAddressAllowance = (method: FundingMethodRecord) => {
  const addresses = (isDepositMethod(method) && method.information) || []
  const unused = addresses.filter(it => it.address && it.is_new).length
  const allowance = readDecimal(method.allow_new_funding_id)?.toNumber()
  const maximum = readDecimal(method.max_funding_ids)?.toNumber()
  return {
    addressesLimit: maximum ?? (allowance === undefined ? undefined : allowance + addresses.length - unused),
    canGenerateNewAddress:
      allowance === undefined ? maximum === undefined || addresses.length < maximum : unused < allowance,
  }
}

/** Whether the user can link no further account with a provider, now or for some time. */
export const getIsMaxAccountLimitsReached = (miscellaneous: unknown) => {
  const limits = readEither(miscellaneous, 'accountLimits', 'account_limits')
  return ['concurrent', 'rolling'].some(name => {
    const limit = readEither(limits, name)
    return Number(readEither(limit, 'used')) >= Number(readEither(limit, 'max'))
  })
}

const getPayPalInfo = (method: FundingMethodRecord) => {
  const miscellaneous = getMiscellaneous(method)
  const accounts = readEither(miscellaneous, 'accounts')
  return miscellaneous
    ? {
        accounts: Array.isArray(accounts) ? (accounts as readonly unknown[]) : [],
        isMaxAccountLimitsReached: getIsMaxAccountLimitsReached(miscellaneous),
      }
    : undefined
}

const PROVIDER_PREFIX = /^Plaid /

const getPlaidUSInfo = (method: FundingMethodRecord) => {
  const banks = isDepositMethod(method) && method.information?.[0]?.plaid_banks_info
  if (!Array.isArray(banks)) return undefined
  return {
    banksFullInfo: (banks as PlaidUSBankInfo[]).map(({ accounts = [], ...bank }) => ({
      ...bank,
      accounts: accounts.map(account => ({
        ...account,
        account_name: account.account_name?.replace(PROVIDER_PREFIX, ''),
      })),
    })),
    isMaxAccountLimitsReached: getIsMaxAccountLimitsReached(getMiscellaneous(method)),
  }
}

const getEtanaInfo = (settings?: AccountSettings) => {
  const goToEtanaURL = getSiteUrl('site', '/u/custody/', {})
  return { goToEtanaURL, goToEtanaReflinkURL: goToEtanaURL + (settings?.account_id.replace(/\s/g, '') ?? '') }
}

type Read = (method: FundingMethodRecord, settings?: AccountSettings) => FlowSpecificInfo

const INFO_OF_FLOW: Partial<Record<FundingFlowKey, Read>> = {
  StandardCryptoDeposit: method => ({ StandardCryptoDeposit: getAddressAllowance(method) }),
  StandardFiatDeposit: ({ name }) => ({
    StandardFiatDeposit: {
      isSepa: SEPA.includes(name),
      isFps: FPS.includes(name),
      isTarget2: name === METHOD_NAMES.BANKING_CIRCLE_TARGET2,
    },
  }),
  PayPalDeposit: method => ({ PayPalDeposit: getPayPalInfo(method) }),
  PlaidUSDeposit: method => ({ PlaidUSDeposit: getPlaidUSInfo(method) }),
  EtanaCustodyDeposit: (_method, settings) => ({ EtanaCustodyDeposit: getEtanaInfo(settings) }),
}

export const getFlowSpecificInfo = (
  flowKey: FundingFlowKey | undefined,
  method: FundingMethodRecord,
  settings?: AccountSettings,
): FlowSpecificInfo => {
  try {
    return (flowKey && INFO_OF_FLOW[flowKey]?.(method, settings)) ?? {}
  } catch (error) {
    // A single broken record must not take all of funding away.
    recordError(error)
    return {}
  }
}
