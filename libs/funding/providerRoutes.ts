import type { ApiErrorCode } from '@veltra/api/errorCodes/ApiErrorCode'
import type { DepositMethod, WithdrawalMethod } from '@veltra/api/operations/fundingRecords'
import type { Routes } from '@veltra/navigation/Routes'
import type { FundingMode } from './fundingMode'
import type { FundingInfoList } from './routes'

/** A currency by its exchange code, with the way that the flow goes. */
interface CurrencyParams {
  assetId: string
  type?: FundingMode
}

/** Why a bank in the USA is linked, or linked again. */
export type PlaidLinkContext =
  'add-first-bank' | 'add-another-account' | 'edit-account' | 'reauthorize-account'

type PlaidLinkParams = CurrencyParams & {
  context: PlaidLinkContext
  /** The connection that is edited or renewed. */
  itemId?: string
}

/** A payment that the user starts at their bank in Europe. */
interface BankPaymentParams extends CurrencyParams {
  amount: number
  institutionId: string
  institutionName: string
  isSepaInstant?: boolean
}
type ReviewedPaymentParams = BankPaymentParams & { infoList: FundingInfoList }
type PaidDepositParams = ReviewedPaymentParams & {
  formattedAmount: string
  /** The key of another text than the usual one. */
  customBodyI8n?: string
}

type InteracMethod = DepositMethod | WithdrawalMethod

/** The screens of deposits from banks and payment services. */
declare module '@veltra/navigation/RouteParams' {
  interface RouteParams {
    // Linked banks in the USA
    [Routes.PlaidBankConnect]: PlaidLinkParams
    [Routes.PlaidBankConnecting]: PlaidLinkParams
    [Routes.PlaidBankConnectonFinishing]: PlaidLinkParams
    [Routes.PlaidBankAccountsPanel]: CurrencyParams
    [Routes.PlaidManageAccounts]: CurrencyParams
    [Routes.PlaidInputAmount]: CurrencyParams & { context?: PlaidLinkContext }
    [Routes.PlaidConfirmDeposit]: CurrencyParams & { amount: number }
    [Routes.PlaidNewDepositSuccess]: PaidDepositParams
    /** The key of a text. */
    [Routes.PlaidNewDepositError]: { descriptioni18n: string }

    // Payments from banks in Europe
    [Routes.PlaidBankSelect]: CurrencyParams
    [Routes.FiatInputAmount]: CurrencyParams & { institutionId: string; institutionName: string }
    /** Gets true for an instant payment. */
    [Routes.PlaidSepaTypePanel]: { onSelect: (isInstant: boolean) => void }
    [Routes.PlaidConfirmation]: BankPaymentParams
    [Routes.PlaidLoading]: ReviewedPaymentParams
    [Routes.PlaidDepositSuccess]: PaidDepositParams
    [Routes.PlaidDepositError]: Omit<BankPaymentParams, 'type'> & {
      infoList?: FundingInfoList
      type: 'bankConfirmation' | 'canceled' | 'connection'
    }

    // PayPal
    [Routes.PayPalConnect]: CurrencyParams
    [Routes.PayPalConnecting]: CurrencyParams
    [Routes.PayPalConnectionFinishing]: CurrencyParams
    [Routes.PayPalManageAccounts]: CurrencyParams
    [Routes.PayPalAccountsPanel]: CurrencyParams
    [Routes.PayPalInputAmount]: CurrencyParams & { accountId: string }
    [Routes.PayPalConfirmDeposit]: CurrencyParams & { accountId: string; amount: number }
    [Routes.PayPalDepositSuccess]: CurrencyParams & { amount: number; formattedAmount: string }
    [Routes.PayPalError]: CurrencyParams & {
      title: string
      description: string
      action?: 'goToDepositMethods' | 'goToAccounts' | 'openSupport' | 'retry'
    }

    // Interac, in either direction
    [Routes.InteracInputAmount]: CurrencyParams & { method?: InteracMethod }
    [Routes.InteracFundingInfoPanel]: { infoList: FundingInfoList; type: 'deposit' | 'withdrawal' }
    [Routes.InteracConfirmation]: CurrencyParams & { amount: number; method: InteracMethod }
    [Routes.InteracSuccess]: CurrencyParams & {
      /** By which the exchange lists a withdrawal. */
      referenceId?: string
      amount: number
      method: InteracMethod
      formattedAmount: string
      email: string
    }
    [Routes.InteracError]: { error: ApiErrorCode }
  }
}
