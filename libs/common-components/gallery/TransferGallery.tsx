import { Button } from '@veltra/design/button'
import { Specimens } from '@veltra/design/gallery/Specimens'
import { Screen } from '@veltra/design/screen'
import { Text } from '@veltra/design/text'
import { ConfirmationView, SuccessView, type TransferDetail } from '../transfer-views'
import { Phone } from './Phone'

const DETAILS: readonly TransferDetail[] = [
  ['Network', 'Bitcoin'],
  ['Fee', '0.00002 BTC'],
  ['Address', 'bc1qar0srrr7xfkvy5l643lydnw9re59gtzzwf5mdq', 1, 'middle'],
  ['Arrives', 'In about 20 minutes', undefined, undefined, 'positive'],
]

const WHAT_FOLLOWS = 'We’ll tell you when it has arrived.'

const ignore = () => undefined

export const TransferGallery = () => (
  <>
    <Specimens title="review">
      <Phone>
        <Screen
          scrollable
          header={<Screen.NavBar onBack={ignore} />}
          footer={<Button text="Confirm" spacingHorizontal={5} onPress={ignore} />}
        >
          <ConfirmationView assetId="XBT" amount="0.25000000" title="Withdraw" infoList={DETAILS} />
        </Screen>
      </Phone>
    </Specimens>
    <Specimens title="result">
      <Phone>
        <SuccessView
          assetId="XBT"
          amount="0.25000000"
          title="Withdrawal initiated"
          body={
            <Text type="body1" tone="neutral" textAlign="center">
              {WHAT_FOLLOWS}
            </Text>
          }
          onClose={ignore}
          onViewTransactionHistory={ignore}
        />
      </Phone>
    </Specimens>
  </>
)
