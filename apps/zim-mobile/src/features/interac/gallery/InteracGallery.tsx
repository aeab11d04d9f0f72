import { SampleScreen } from '@veltra/common-components/gallery/SampleScreen'
import { Specimens } from '@veltra/design/gallery/Specimens'
import { InteracConfirmationView } from '../review/InteracConfirmationView'

const doNothing = () => undefined

const createReview = (isConfirmLoading: boolean) => () => (
  <InteracConfirmationView
    method={{ name: 'Interac E-Transfer', asset: 'CAD' }}
    amount={100}
    assetId="CAD"
    infoList={[
      ['Funding.interac.confirmation.fee', '$1.50 CAD'],
      ['Funding.interac.confirmation.creditAmount', '$98.50 CAD'],
    ]}
    isConfirmLoading={isConfirmLoading}
    onBack={doNothing}
    onConfirm={doNothing}
    swipeRef={null}
  />
)
const Ready = createReview(false)
const Sending = createReview(true)

export const InteracGallery = () => (
  <Specimens title="the review of a deposit: ready, and while it is sent">
    <SampleScreen component={Ready} height={640} />
    <SampleScreen component={Sending} height={640} />
  </Specimens>
)
