import { Specimens } from '@veltra/design/gallery/Specimens'
import { Layout } from '@veltra/design/layout'
import { PayPalAccount } from '../accounts/PayPalAccount'

const nothing = () => undefined

export const PayPalGallery = () => (
  <Specimens title="linked account, and one while another is removed">
    <Layout flex gap={3}>
      <PayPalAccount accountId="A1" name="m***@example.com" onDelete={nothing} disabled={false} />
      <PayPalAccount
        accountId="A2"
        name="somebody.with.a.long.name@example.com"
        onDelete={nothing}
        disabled
      />
    </Layout>
  </Specimens>
)
