import { SampleScreen } from '@veltra/common-components/gallery/SampleScreen'
import { Specimens } from '@veltra/design/gallery/Specimens'
import { Bank } from '@veltra/design/icons/Bank'
import { LogoPaypal } from '@veltra/design/icons/LogoPaypal'
import { Layout } from '@veltra/design/layout'
import { BankRequiresReauthorizationBanner } from '@veltra/funding/components/BankRequiresReauthorizationBanner'
import { CurrencyItemSkeletonLoader } from '@veltra/funding/components/CurrencyItemSkeletonLoader'
import { FidorBanner } from '@veltra/funding/components/FidorBanner'
import { FundingMethodItem } from '@veltra/funding/components/FundingMethodItem'
import { BankInfoRow } from '../bankDetails/components/BankInfoRow'

const doNothing = () => undefined

const Methods = () => (
  <Layout gap={4}>
    <FundingMethodItem
      icon={Bank}
      title="Bank transfer"
      description="Send money from your bank to the account that we show you."
      waitingTime="1–5 business days"
      fee="Low or no fees"
      limit="Up to $100K daily"
      onPress={doNothing}
    />
    <FundingMethodItem isUnavailable icon={LogoPaypal} title="PayPal" limit="Up to $500 daily" />
    <CurrencyItemSkeletonLoader />
  </Layout>
)

const Details = () => (
  <Layout gap={5}>
    <BankInfoRow title="IBAN" value="IE64IRCE92050112345678" explanation="The number of the account." />
    <BankInfoRow title="Bank address" value="Veltra Payments Ltd, 12 Harbour Street, Dublin" />
  </Layout>
)

export const MethodGallery = () => (
  <>
    <Specimens title="a method: offered, over its limit, loading">
      <SampleScreen component={Methods} height={460} />
    </Specimens>
    <Specimens title="details for a bank">
      <SampleScreen component={Details} height={130} />
    </Specimens>
    <Specimens title="notices about banks">
      <Layout flex gap={4}>
        <BankRequiresReauthorizationBanner
          name="First Sandbox Bank"
          itemId="a"
          onReauthorizePress={doNothing}
        />
        <FidorBanner />
      </Layout>
    </Specimens>
  </>
)
