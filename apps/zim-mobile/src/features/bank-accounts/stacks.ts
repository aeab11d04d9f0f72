import type { Feature } from '@veltra/navigation/Feature'
import { PanelLayout } from '@veltra/navigation/layouts'
import { lazyScreen } from '@veltra/navigation/lazyScreen'
import { Routes } from '@veltra/navigation/Routes'

const AddressDescriptionInput = lazyScreen(() =>
  import('./description/AddressDescriptionInput').then(m => m.AddressDescriptionInput),
)
const ManageAddresses = lazyScreen(() =>
  import('./addresses/screens/ManageAddresses').then(m => m.ManageAddresses),
)
const AddressConfirmation = lazyScreen(() =>
  import('./addresses/screens/AddressConfirmation').then(m => m.AddressConfirmation),
)
const WithdrawalAddressSelect = lazyScreen(() =>
  import('./addresses/screens/WithdrawalAddressSelect').then(m => m.WithdrawalAddressSelect),
)
const WithdrawalFiatWarning = lazyScreen(() =>
  import('./addresses/screens/WithdrawalFiatWarning').then(m => m.WithdrawalFiatWarning),
)
const WithdrawalAddressPanel = lazyScreen(() =>
  import('./addresses/screens/WithdrawalAddressPanel').then(m => m.WithdrawalAddressPanel),
)
const SelectPaymentNetwork = lazyScreen(() =>
  import('./addresses/screens/SelectPaymentNetwork').then(m => m.SelectPaymentNetwork),
)
const PlaidConfirmationPanel = lazyScreen(() =>
  import('./addresses/screens/PlaidConfirmationPanel').then(m => m.PlaidConfirmationPanel),
)

const FiatAddressFormV2 = lazyScreen(() =>
  import('./accountForm/FiatAddressFormV2').then(m => m.FiatAddressFormV2),
)
const FiatAddressChooseMethod = lazyScreen(() =>
  import('./wizard/screens/FiatAddressChooseMethod').then(m => m.FiatAddressChooseMethod),
)
const NewFiatAddressEtana = lazyScreen(() =>
  import('./wizard/screens/NewFiatAddressEtana').then(m => m.NewFiatAddressEtana),
)
const FiatAddressName = lazyScreen(() =>
  import('./wizard/screens/FiatAddressName').then(m => m.FiatAddressName),
)
const FiatAddressInput = lazyScreen(() =>
  import('./wizard/screens/FiatAddressInput').then(m => m.FiatAddressInput),
)
const FiatAddressSelectStep = lazyScreen(() =>
  import('./wizard/screens/FiatAddressSelectStep').then(m => m.FiatAddressSelectStep),
)
const FiatAddressAddIntermediary = lazyScreen(() =>
  import('./wizard/screens/FiatAddressAddIntermediary').then(m => m.FiatAddressAddIntermediary),
)
const FiatAddressConfirmation = lazyScreen(() =>
  import('./wizard/screens/FiatAddressConfirmation').then(m => m.FiatAddressConfirmation),
)
const FiatAddressSubmitError = lazyScreen(() =>
  import('./wizard/screens/FiatAddressSubmitError').then(m => m.FiatAddressSubmitError),
)

/** The screens of this feature, by the stack of the app that holds them. */
export const screens: Feature['screens'] = {
  funding: [
    [Routes.WithdrawalAddressSelect, WithdrawalAddressSelect],
    [Routes.ManageAddresses, ManageAddresses],
    [Routes.AddressDescriptionInput, AddressDescriptionInput],
    [Routes.AddressConfirmation, AddressConfirmation],
    [Routes.WithdrawalFiatWarning, WithdrawalFiatWarning],
    [Routes.FiatAddressFormV2, FiatAddressFormV2],
    // One field after the other
    [Routes.FiatAddressChooseMethod, FiatAddressChooseMethod],
    [Routes.NewFiatAddressEtana, NewFiatAddressEtana],
    [Routes.FiatAddressName, FiatAddressName],
    [Routes.FiatAddressInput, FiatAddressInput],
    [Routes.FiatAddressSelectStep, FiatAddressSelectStep],
    [Routes.FiatAddressAddIntermediary, FiatAddressAddIntermediary],
    [Routes.FiatAddressConfirmation, FiatAddressConfirmation],
    [Routes.FiatAddressSubmitError, FiatAddressSubmitError],
  ],
  // Opened within a flow, which they must not close.
  root: [
    [Routes.WithdrawalAddressPanel, WithdrawalAddressPanel, PanelLayout],
    [Routes.SelectPaymentNetwork, SelectPaymentNetwork, PanelLayout],
    [Routes.PlaidConfirmationPanel, PlaidConfirmationPanel, PanelLayout],
  ],
}
