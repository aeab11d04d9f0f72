import type { Feature } from '@veltra/navigation/Feature'
import { lazyScreen } from '@veltra/navigation/lazyScreen'
import { Routes } from '@veltra/navigation/Routes'

const WithdrawalAmount = lazyScreen(() => import('./amount/WithdrawalAmount').then(m => m.WithdrawalAmount))
const WithdrawalSuccess = lazyScreen(() => import('./WithdrawalSuccess').then(m => m.WithdrawalSuccess))
const WithdrawalConfirmation = lazyScreen(
  () => import('./confirmation/WithdrawalConfirmation').then(m => m.WithdrawalConfirmation),
  [WithdrawalSuccess],
)
const AddressInfoInput = lazyScreen(() =>
  import('./newAddress/AddressInfoInput').then(m => m.AddressInfoInput),
)
const AddressMemoTagInput = lazyScreen(() =>
  import('./newAddress/AddressMemoTagInput').then(m => m.AddressMemoTagInput),
)

const AddressScanner = lazyScreen(() => import('./scanner/AddressScanner').then(m => m.AddressScanner))
const NewBitcoinLightningRequest = lazyScreen(() =>
  import('./lightning/WithdrawalBitcoinLightningRequest').then(m => m.WithdrawalBitcoinLightningRequest),
)
const BitcoinLightningVerifyAddress = lazyScreen(() =>
  import('./lightning/WithdrawalBitcoinLightningVerify').then(m => m.WithdrawalBitcoinLightningVerify),
)
const FundingTfaWarning = lazyScreen(() => import('./start/FundingTfaWarning').then(m => m.FundingTfaWarning))
const SelectWithdrawalBitcoinProtocol = lazyScreen(() =>
  import('./start/SelectWithdrawalBitcoinProtocol').then(m => m.SelectWithdrawalBitcoinProtocol),
)

/** The screens of this feature, by the stack of the app that holds them. */
export const screens: Feature['screens'] = {
  funding: [
    [Routes.WithdrawalAmount, WithdrawalAmount],
    [Routes.WithdrawalConfirmation, WithdrawalConfirmation],
    [Routes.WithdrawalSuccess, WithdrawalSuccess],
    [Routes.AddressInfoInput, AddressInfoInput],
    [Routes.AddressMemoTagInput, AddressMemoTagInput],
    [Routes.AddressScanner, AddressScanner],
    [Routes.FundingTfaWarning, FundingTfaWarning],
    [Routes.SelectWithdrawalBitcoinProtocol, SelectWithdrawalBitcoinProtocol],
    [Routes.NewBitcoinLightningRequest, NewBitcoinLightningRequest],
    [Routes.BitcoinLightningVerifyAddress, BitcoinLightningVerifyAddress],
  ],
}
