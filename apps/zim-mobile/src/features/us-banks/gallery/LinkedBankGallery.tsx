import { Specimens } from '@veltra/design/gallery/Specimens'
import { Layout } from '@veltra/design/layout'
import { Account } from '../components/Account'
import { DepositAuthorisation } from '../components/DepositAuthorisation'

const nothing = () => undefined

const bank = {
  item_id: 'item',
  institution_id: '',
  institution_name: 'Harbour Savings',
  status: 'active' as const,
  accounts: [
    { account_id: '1', account_name: 'Everyday Checking', account_number: '7306' },
    { account_id: '2', account_name: 'Rainy Day Savings', account_number: '7314' },
  ],
}
const handlers = { onEdit: nothing, onDelete: nothing, onReauthorize: nothing }

export const LinkedBankGallery = () => (
  <>
    <Specimens title="linked bank, one to sign in at again, and one that is being removed">
      <Layout flex gap={5}>
        <Account {...handlers} bank={bank} disabled={false} />
        <Account {...handlers} bank={bank} disabled={false} authorizationExpired />
        <Account {...handlers} bank={{ ...bank, accounts: [] }} disabled />
      </Layout>
    </Specimens>
    <Specimens title="what a deposit authorises, with and without a date">
      <Layout flex gap={5}>
        <DepositAuthorisation date="3/14/2026" nameOnAccount="Grace Okafor" />
        <DepositAuthorisation date="" nameOnAccount="Grace Okafor" />
      </Layout>
    </Specimens>
  </>
)
