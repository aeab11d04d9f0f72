import type { Feature } from '@veltra/navigation/Feature'
import { PanelLayout } from '@veltra/navigation/layouts'
import { lazyScreen } from '@veltra/navigation/lazyScreen'
import { Routes } from '@veltra/navigation/Routes'

const CurrencySearch = lazyScreen(() => import('./assets/CurrencySearch').then(m => m.CurrencySearch))
const DepositInputView = lazyScreen(() => import('./amount/DepositInputView').then(m => m.DepositInputView))
const FiatInputAmount = lazyScreen(() => import('./amount/FiatInputAmount').then(m => m.FiatInputAmount))
const WireTransferInstructions = lazyScreen(() =>
  import('./wire/WireTransferInstructions').then(m => m.WireTransferInstructions),
)
const SelectAccountType = lazyScreen(() => import('./wire/SelectAccountType').then(m => m.SelectAccountType))
const QulTransitionWarning = lazyScreen(() =>
  import('./entity/QulTransitionWarning').then(m => m.QulTransitionWarning),
)
const FundingWarning = lazyScreen(() => import('./warning/FundingWarning').then(m => m.FundingWarning))
const SelectFundingMethod = lazyScreen(() =>
  import('./choice/screens/SelectFundingMethod').then(m => m.SelectFundingMethod),
)
const SelectCryptoFundingNetwork = lazyScreen(() =>
  import('./choice/screens/SelectCryptoFundingNetwork').then(m => m.SelectCryptoFundingNetwork),
)
const SelectCryptoFundingMethod = lazyScreen(() =>
  import('./choice/screens/SelectCryptoFundingMethod').then(m => m.SelectCryptoFundingMethod),
)
const FundNewVerifiedAccount = lazyScreen(() =>
  import('./firstDeposit/FundNewVerifiedAccount').then(m => m.FundNewVerifiedAccount),
)
const BankDetails = lazyScreen(() => import('./bankDetails/screens/BankDetails').then(m => m.BankDetails))
const BitcoinLightningTerms = lazyScreen(() =>
  import('./lightningTerms/BitcoinLightningTerms').then(m => m.BitcoinLightningTerms),
)

const CryptoDepositAddressPanel = lazyScreen(() =>
  import('./depositAddress/CryptoDepositAddressPanel').then(m => m.CryptoDepositAddressPanel),
)
const CryptoDepositInstructionsPanel = lazyScreen(() =>
  import('./depositAddress/CryptoDepositInstructionsPanel').then(m => m.CryptoDepositInstructionsPanel),
)
const CryptoDepositViewAddressesPanel = lazyScreen(() =>
  import('./depositAddress/CryptoDepositViewAddressesPanel').then(m => m.CryptoDepositViewAddressesPanel),
)
const CryptoDepositFullAddressPanel = lazyScreen(() =>
  import('./depositAddress/CryptoDepositFullAddressPanel').then(m => m.CryptoDepositFullAddressPanel),
)
const CryptoWithdrawalFullAddressPanel = lazyScreen(() =>
  import('./panels/CryptoWithdrawalFullAddressPanel').then(m => m.CryptoWithdrawalFullAddressPanel),
)
const AddressMethodPanel = lazyScreen(() =>
  import('./panels/AddressMethodPanel').then(m => m.AddressMethodPanel),
)
const BitcoinLightningVerificationGatesPanel = lazyScreen(() =>
  import('./panels/BitcoinLightningVerificationGatesPanel').then(
    m => m.BitcoinLightningVerificationGatesPanel,
  ),
)
const DepositMethodVerificationPanel = lazyScreen(() =>
  import('./panels/DepositMethodEmptyStateAdditionalVerificationPanel').then(
    m => m.DepositMethodEmptyStateAdditionalVerificationPanel,
  ),
)
const FundingInfoPanel = lazyScreen(() => import('./panels/FundingInfoPanel').then(m => m.FundingInfoPanel))
const ExplanationPanel = lazyScreen(() => import('./panels/ExplanationPanel').then(m => m.ExplanationPanel))
const FiatDepositDetailsPanel = lazyScreen(() =>
  import('./panels/FiatDepositDetailsPanel').then(m => m.FiatDepositDetailsPanel),
)
const FiatNetworkPanel = lazyScreen(() => import('./panels/FiatNetworkPanel').then(m => m.FiatNetworkPanel))

/** The screens of this feature, by the stack of the app that holds them. */
export const screens: Feature['screens'] = {
  funding: [
    [Routes.CurrencySearch, CurrencySearch],
    [Routes.FundNewVerifiedAccount, FundNewVerifiedAccount],
    [Routes.FundingWarning, FundingWarning],
    [Routes.SelectFundingMethod, SelectFundingMethod],
    [Routes.SelectCryptoFundingNetwork, SelectCryptoFundingNetwork],
    [Routes.SelectCryptoFundingMethod, SelectCryptoFundingMethod],
    [Routes.BankDetails, BankDetails],
    [Routes.BitcoinLightningTerms, BitcoinLightningTerms],

    // Where those lead
    [Routes.DepositInputView, DepositInputView],
    [Routes.FiatInputAmount, FiatInputAmount],
    [Routes.WireTransferInstructions, WireTransferInstructions],
    [Routes.SelectAccountType, SelectAccountType],
    [Routes.QulTransitionWarning, QulTransitionWarning],
  ],
  // Opened within a flow, which they must not close.
  root: [
    [Routes.FundingInfoPanel, FundingInfoPanel, PanelLayout],
    [Routes.ExplanationPanel, ExplanationPanel, PanelLayout],
    [Routes.AddressMethodPanel, AddressMethodPanel, PanelLayout],
    [Routes.FiatNetworkPanel, FiatNetworkPanel, PanelLayout],
    [Routes.FiatDepositDetailsPanel, FiatDepositDetailsPanel, PanelLayout],
    [Routes.CryptoDepositAddressPanel, CryptoDepositAddressPanel, PanelLayout],
    [Routes.CryptoDepositInstructionsPanel, CryptoDepositInstructionsPanel, PanelLayout],
    [Routes.CryptoDepositViewAddressesPanel, CryptoDepositViewAddressesPanel, PanelLayout],
    [Routes.CryptoDepositFullAddressPanel, CryptoDepositFullAddressPanel, PanelLayout],
    [Routes.CryptoWithdrawalFullAddressPanel, CryptoWithdrawalFullAddressPanel, PanelLayout],
    [Routes.BitcoinLightningVerificationGatesPanel, BitcoinLightningVerificationGatesPanel, PanelLayout],
    [Routes.DepositMethodEmptyStateAdditionalVerificationPanel, DepositMethodVerificationPanel, PanelLayout],
  ],
}
