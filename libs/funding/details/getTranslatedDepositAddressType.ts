import type { i18n } from 'i18next'
import { NETWORK_NAMES } from '../methods/names'
import type { FundingSDKMethod } from '../methods/types'

/** By what people know the addresses of a method: "TRC20", "Ethereum". Networks have the same name in all languages. */
export const getTranslatedDepositAddressType = (_i18n: i18n, { crypto }: Pick<FundingSDKMethod, 'crypto'>) =>
  crypto?.networkName === NETWORK_NAMES.TRON ? 'TRC20' : crypto?.networkName
