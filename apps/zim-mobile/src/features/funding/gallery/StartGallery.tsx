import { SampleScreen } from '@veltra/common-components/gallery/SampleScreen'
import { Specimens } from '@veltra/design/gallery/Specimens'
import { Layout } from '@veltra/design/layout'
import { CurrencyItem } from '../assets/CurrencyItem'
import { NoBalancesState } from '../assets/NoBalancesState'
import { AccountTypeItem } from '../wire/AccountTypeItem'

const doNothing = () => undefined

const NothingToWithdraw = () => <NoBalancesState isDeposit={false} showBack handleClose={doNothing} />

const Assets = () => (
  <Layout flex>
    <CurrencyItem assetId="XBT" onPress={doNothing} isBusy={false} isBalanceUnknown={false} />
    <CurrencyItem assetId="ETH" onPress={doNothing} isBusy isBalanceUnknown={false} />
    <CurrencyItem assetId="SOL" onPress={doNothing} isBusy={false} isBalanceUnknown />
  </Layout>
)

const AccountTypes = () => (
  <Layout flex gap={5}>
    <AccountTypeItem assetId="EUR" isOwnAccount />
    <AccountTypeItem assetId="EUR" />
  </Layout>
)

export const StartGallery = () => (
  <>
    <Specimens title="an asset: known, found out about, and with an unknown balance">
      <SampleScreen component={Assets} height={180} />
    </Specimens>
    <Specimens title="whose bank account">
      <SampleScreen component={AccountTypes} height={220} />
    </Specimens>
    <Specimens title="nothing to withdraw">
      <SampleScreen component={NothingToWithdraw} height={480} />
    </Specimens>
  </>
)
