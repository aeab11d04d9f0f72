import { SampleScreen } from '@veltra/common-components/gallery/SampleScreen'
import { Specimens } from '@veltra/design/gallery/Specimens'
import { WhatIsPlaidView } from '../info/WhatIsPlaidView'
import { BigLoadingSpinner } from '../payment/BigLoadingSpinner'
import { PlaidConfirmationView } from '../review/PlaidConfirmationView'

const doNothing = () => undefined

const Review = () => (
  <PlaidConfirmationView
    amount={75.5}
    assetId="EUR"
    infoList={[
      ['Funding.plaid.confirmation.recipient', 'Veltra'],
      [
        'Funding.plaid.confirmation.yourBank',
        'People’s Savings and Loan Bank of the Upper River',
        2,
        'middle',
      ],
    ]}
    isConfirmLoading={false}
    onBack={doNothing}
    onConfirm={doNothing}
    onPoweredByPlaidPress={doNothing}
    onTermsPress={doNothing}
    swipeRef={null}
  />
)
const Explanation = () => (
  <WhatIsPlaidView
    onClose={doNothing}
    onContactSupportPress={doNothing}
    onLearnMorePress={doNothing}
    onPlaidLinkPress={doNothing}
  />
)

export const BankPaymentGallery = () => (
  <>
    <Specimens title="the review, and what Plaid is">
      <SampleScreen component={Review} height={640} />
      <SampleScreen component={Explanation} height={640} />
    </Specimens>
    <Specimens title="the wait for the bank">
      <BigLoadingSpinner diameter={120} />
    </Specimens>
  </>
)
