import type { ReactNode } from 'react'
import type { WithdrawalAddress, WithdrawalMethod } from '@veltra/api/operations/fundingRecords'
import type { Routes } from '@veltra/navigation/Routes'
import type { FundingContextType } from './fundingKinds'
import type { FundingMode } from './fundingMode'

/** An asset by its exchange code, such as "XBT", which most of these screens take. */
interface AssetParams {
  assetId: string
}

/** What a flow knows of the asset that it began with. */
type FlowParams = AssetParams & { type?: FundingMode; isFiat?: boolean }

/** A saved address that is being changed; absent for a new one. */
type AddressParams = AssetParams & { address?: WithdrawalAddress }

/** A coin's address as it was scanned or typed, and the way by which the coin gets there. */
type EnteredAddress = AddressParams & { method?: WithdrawalMethod; addressText?: string; tagOrMemo?: string }

/** A step of the way to a bank account: one of the fields that the method asks for. */
type BankStepParams = AddressParams & { method: WithdrawalMethod; index: number; step: string }

/** Texts by their keys, with what they say here, and perhaps how a review writes it. */
export type FundingInfoList = readonly (readonly [labelKey: string, value?: ReactNode, ...look: unknown[]])[]

interface WithdrawalParams extends AssetParams {
  /** As the user entered it. */
  amount: number | string
  address: WithdrawalAddress
  /** Who the money is for, where that has to be told. */
  metadata?: object
}

interface TransferParams {
  assetName: string
  transferTo: 'spot' | 'futures'
  /** A decimal text. */
  amount: string
}

/** What panels show in detail. */
interface FundingInfo {
  titleText: string
  bodyText?: string
  bodyTextI18n?: string
  bodyTextI18nValues?: Record<string, unknown>
  buttonText?: string
  learnMoreArticle?: { id: string; hash?: string }
  onPress?: () => void
}

declare module '@veltra/navigation/RouteParams' {
  interface RouteParams {
    /** The balance that a flow has changed, where it ends. */
    [Routes.PortfolioAsset]: AssetParams & { isFiat?: boolean }

    [Routes.Funding]:
      | { screen: Routes; params?: object }
      | { type?: FundingMode; assetId?: string; isFiat?: boolean }
      | undefined

    // The choice of an asset, a network and a method
    [Routes.CurrencySearch]: { type: FundingMode; isFiat?: boolean; showBack?: boolean }
    [Routes.SelectFundingMethod]: FlowParams
    [Routes.SelectCryptoFundingNetwork]: FlowParams
    [Routes.SelectCryptoFundingMethod]: FlowParams
    [Routes.SelectDepositBitcoinProtocol]: FlowParams
    [Routes.SelectWithdrawalBitcoinProtocol]: FlowParams
    [Routes.QulTransitionWarning]: AssetParams & { type: FundingMode }
    [Routes.FundingWarning]: AssetParams & { type: FundingMode }
    [Routes.FundingTfaWarning]: AssetParams & { mode: FundingMode }
    [Routes.BitcoinLightningTerms]: { type: FundingMode }

    // Deposits
    [Routes.DepositInputView]: FlowParams
    [Routes.WireTransferInstructions]: FlowParams
    [Routes.SelectAccountType]: FlowParams
    [Routes.BankDetails]: FlowParams
    [Routes.WireDepositInitiated]: AssetParams
    [Routes.CryptoDepositInstructions]: FlowParams
    [Routes.CryptoAddress]: FlowParams & { shouldGoBack?: boolean }
    [Routes.CryptoDepositInitiated]: AssetParams
    /** The amount, in Bitcoin, and the invoice that asks for it. */
    [Routes.BitcoinLightningRequest]: { amount: number; invoice: string }

    // Withdrawals
    [Routes.WithdrawalAddressSelect]: AssetParams
    [Routes.WithdrawalAmount]: AddressParams & { addressId?: string }
    [Routes.WithdrawalConfirmation]: WithdrawalParams
    /** With the id by which the exchange lists it. */
    [Routes.WithdrawalSuccess]: WithdrawalParams & { referenceId?: string }
    [Routes.WithdrawalFiatWarning]: AssetParams & { method: WithdrawalMethod }
    [Routes.NewBitcoinLightningRequest]: { addressText?: string } | undefined
    [Routes.BitcoinLightningVerifyAddress]: { addressId: string; address?: WithdrawalAddress; amount: string }

    // Where withdrawals go
    [Routes.ManageAddresses]: AssetParams & { fromAddressId?: string }
    [Routes.AddressInfoInput]: EnteredAddress
    [Routes.AddressMemoTagInput]: EnteredAddress
    [Routes.AddressDescriptionInput]: EnteredAddress
    /** After a change, with where the withdrawal below goes. */
    [Routes.AddressConfirmation]: EnteredAddress & {
      addressId: string
      isEditing?: boolean
      destinationId?: string
    }
    /** The method by its name; empty for none. */
    [Routes.AddressScanner]: AssetParams & { method: string }
    [Routes.FiatAddressChooseMethod]: AssetParams
    [Routes.FiatAddressAddIntermediary]: Omit<BankStepParams, 'step'>
    [Routes.FiatAddressName]: Omit<BankStepParams, 'step'> & { step?: string }
    [Routes.FiatAddressSelectStep]: BankStepParams
    [Routes.FiatAddressInput]: BankStepParams
    [Routes.FiatAddressConfirmation]: AddressParams & { method: WithdrawalMethod }
    [Routes.NewFiatAddressEtana]: AssetParams & { method: WithdrawalMethod }
    [Routes.FiatAddressFormV2]: AddressParams & { method?: WithdrawalMethod; isEditing: boolean }

    // Panels
    [Routes.FundingInfoPanel]: FundingInfo
    [Routes.FundingSupportPanel]: { context?: FundingContextType } | undefined
    [Routes.ExplanationPanel]: { title: string; explanation: string }
    [Routes.AddressMethodPanel]: AssetParams
    [Routes.WithdrawalAddressPanel]: AssetParams & { fromAddressId?: string }
    [Routes.SelectPaymentNetwork]: AssetParams & { onSelect: (methodName: string) => void }
    [Routes.FiatNetworkPanel]: AssetParams & { woMethods: readonly WithdrawalMethod[] }
    [Routes.FiatDepositDetailsPanel]: AssetParams & { formattedAmount: string; infoList: FundingInfoList }
    [Routes.DepositMethodEmptyStateAdditionalVerificationPanel]: { depositMethod: string }
    [Routes.CryptoDepositAddressPanel]: AssetParams & { mode: 'network' | 'method' }
    [Routes.CryptoDepositInstructionsPanel]: AssetParams & { onDismiss?: () => void }
    [Routes.CryptoDepositViewAddressesPanel]: AssetParams
    [Routes.CryptoDepositFullAddressPanel]: AssetParams & { address: string; context: FundingContextType }
    [Routes.CryptoWithdrawalFullAddressPanel]: { address: WithdrawalAddress }

    // Between the wallets
    [Routes.Transfer]: { screen: Routes; params?: object } | undefined
    [Routes.TransferAmount]: { assetName?: string } | undefined
    [Routes.TransferReview]: TransferParams
    [Routes.TransferSuccess]: TransferParams
  }
}
