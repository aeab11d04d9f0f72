import { useState } from 'react'
import { SampleScreen } from '@veltra/common-components/gallery/SampleScreen'
import { Specimens } from '@veltra/design/gallery/Specimens'
import type { TransferStatus } from '@veltra/funding/transferStatus'
import { WithdrawalAmountView } from '../amount/WithdrawalAmountView'
import { WithdrawalConfirmationView } from '../confirmation/WithdrawalConfirmationView'
import { FundingTfaWarningView } from '../start/FundingTfaWarningView'
import { WithdrawalSuccessView } from '../WithdrawalSuccess'

const doNothing = () => undefined

const WALLET = {
  id: 'Savings wallet',
  asset: 'XRP',
  method: 'Ripple',
  info: { address: 'rN7n7otQDd6FCBTjJ8RpLGBwfnHe7YyMgH', tag: '12345' },
}

const AMOUNT = {
  assetId: 'XRP',
  reviewButtonDisabled: true,
  onReviewPress: doNothing,
  onSelectAddressPress: doNothing,
}
const Amount = () => {
  const [amount, setAmount] = useState('500')
  return (
    <WithdrawalAmountView
      {...AMOUNT}
      amount={amount}
      setAmount={setAmount}
      errorText="The most you can enter is 414.74206371 XRP"
      onMaxPress={doNothing}
      notEnoughBalance
      availableBalance="414.94206371"
      withdrawalLimit="414.74206371"
      fee="0.20000000 XRP"
      address={WALLET}
    />
  )
}
const Loading = () => (
  <WithdrawalAmountView {...AMOUNT} amount="" setAmount={doNothing} notEnoughBalance={false} />
)

const createReview =
  ({ isSending = false }) =>
  () => (
    <WithdrawalConfirmationView
      assetId="XRP"
      amount="100"
      netAmount="100"
      fee="0.2"
      total="100.2"
      addressName={WALLET.id}
      address={WALLET.info.address}
      tag={WALLET.info.tag}
      network="Ripple"
      isFiat={false}
      isLoading={false}
      isSending={isSending}
      isConfirmLoading={isSending}
      isConfirmDisabled={false}
      isFidorBannerVisible={false}
      onConfirm={doNothing}
    />
  )
const Review = createReview({})
const Sending = createReview({ isSending: true })
const createSuccess = (standing: TransferStatus) => () => (
  <WithdrawalSuccessView
    assetId="XRP"
    amount="100.00000000"
    isFiat={false}
    standing={standing}
    onClose={doNothing}
    navigateToWithdrawalDetails={doNothing}
  />
)
const Success = createSuccess('Sending')
const Unanswered = createSuccess('Initiated')
const Returned = createSuccess('Return')
const Unprotected = () => <FundingTfaWarningView onUnderstandPress={doNothing} onLearnMore={doNothing} />

export const WithdrawalGallery = () => (
  <>
    <Specimens title="how much: more than there is, and while the limits load">
      <SampleScreen component={Amount} height={640} />
      <SampleScreen component={Loading} height={640} />
    </Specimens>
    <Specimens title="the review: ready, and while it is sent">
      <SampleScreen component={Review} height={760} />
      <SampleScreen component={Sending} height={760} />
    </Specimens>
    <Specimens title="what comes after, and before">
      <SampleScreen component={Success} height={640} />
      <SampleScreen component={Unanswered} height={640} />
      <SampleScreen component={Returned} height={640} />
      <SampleScreen component={Unprotected} height={640} />
    </Specimens>
  </>
)
