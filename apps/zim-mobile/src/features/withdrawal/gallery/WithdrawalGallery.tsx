import { Specimens } from '@veltra/design/gallery/Specimens'
import { NetworkDropdown } from '../amount/NetworkDropdown'
import { RequestedAmount } from '../lightning/RequestedAmount'

const press = () => undefined
const IN_AN_HOUR = Date.now() / 1000 + 3660

export const WithdrawalGallery = () => (
  <>
    <Specimens title="payment network: a choice, none">
      <NetworkDropdown label="Payment network" network="SEPA" disabled={false} onPress={press} />
      <NetworkDropdown label="Payment network" network="SEPA" disabled />
    </Specimens>
    <Specimens title="what an invoice asks for">
      <RequestedAmount amount="0.00012" expiry={IN_AN_HOUR} />
    </Specimens>
  </>
)
