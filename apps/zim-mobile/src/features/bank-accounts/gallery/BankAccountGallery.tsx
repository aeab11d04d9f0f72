import { SampleScreen } from '@veltra/common-components/gallery/SampleScreen'
import { Specimens } from '@veltra/design/gallery/Specimens'
import { Layout } from '@veltra/design/layout'
import { AddressInfo } from '@veltra/funding/components/AddressInfo'
import { AmountAssetToggle, AmountValueToggle } from '@veltra/funding/components/AmountToggles'
import { AddressConfirmationView } from '@veltra/funding/components/AddressConfirmationView'
import { FiatAddressConfirmationView } from '../wizard/components/FiatAddressConfirmationView'
import { FiatAddressNameView } from '../wizard/screens/FiatAddressName'
import { FiatAddressSelectStepView } from '../wizard/screens/FiatAddressSelectStep'
import { FiatAddressSubmitErrorView } from '../wizard/screens/FiatAddressSubmitError'

const doNothing = () => undefined

const ACCOUNT = { id: 'Household', asset: 'EUR', method: 'SEPA', info: { iban: 'DE89370400440532013000' } }
const WALLET = {
  id: 'A wallet with a name that takes more than one line',
  asset: 'USDT',
  method: 'Tether USD (Tron)',
  info: { address: 'TJRabPrwbZy45sbavfcjinPJC18kjpRTv8' },
}

const Places = () => (
  <Layout gap={4} spacingHorizontal={5}>
    <AddressInfo address={ACCOUNT} onPress={doNothing} />
    <AddressInfo address={{ ...WALLET, needs_verification: true }} hasDropdown />
    <AddressInfo address={WALLET} onEdit={doNothing} onDelete={doNothing} />
    <AddressInfo address={WALLET} isAddressSelector onPress={doNothing} />
    <AddressInfo assetId="EUR" isAddressSelector onPress={doNothing} />
    <AddressInfo loading />
  </Layout>
)
const Name = () => (
  <FiatAddressNameView name="" isLoading={false} nextButtonDisabled onNext={doNothing} onRetry={doNothing} />
)
const Choice = () => (
  <FiatAddressSelectStepView
    step="account_type"
    currentStepOptions={['checking', 'savings']}
    currentSelection="savings"
    onOptionPress={doNothing}
  />
)
const Review = () => (
  <FiatAddressConfirmationView
    validationKeys={['iban', 'bic']}
    newWithdrawalAddressName="Household"
    newWithdrawalAddressInfo={{ iban: 'DE89 3704 0044 0532 0130 00', bic: 'COBADEFF' }}
    errors={[{ field: 'bic' }]}
    isSubmitting={false}
    handleConfirm={doNothing}
  />
)
const Unknown = () => (
  <FiatAddressSubmitErrorView isUnknown errors={[]} onBack={doNothing} onClose={doNothing} />
)
const Mail = () => (
  <AddressConfirmationView
    emailAddress="maya@example.com"
    title="Confirm your bank account"
    sentence="Open the link in the email that we’ve sent to"
    buttonText="Done"
    onButtonPress={doNothing}
  />
)

export const BankAccountGallery = () => (
  <>
    <Specimens title="where withdrawals go">
      <SampleScreen component={Places} height={720} />
    </Specimens>
    <Specimens title="another currency">
      <AmountAssetToggle activeAsset="asset" baseAsset="XBT" quoteAsset="EUR" onToggle={doNothing} />
      <AmountValueToggle assetId="EUR" amount={1234.5} onToggle={doNothing} />
    </Specimens>
    <Specimens title="steps">
      {[Name, Choice, Review, Unknown, Mail].map(component => (
        <SampleScreen key={component.name} component={component} height={560} />
      ))}
    </Specimens>
  </>
)
