import { SampleScreen } from '@veltra/common-components/gallery/SampleScreen'
import { Specimens } from '@veltra/design/gallery/Specimens'
import { Layout } from '@veltra/design/layout'
import { CryptoFullAddress } from '@veltra/funding/components/CryptoFullAddress'
import { DepositActions } from '@veltra/funding/components/DepositActions'
import { BaseDepositInstructionsView } from '@veltra/funding/components/DepositInstructions'

const doNothing = () => undefined

const ADDRESSES = [
  'bc1qar0srrr7xfkvy5l643lydnw9re59gtzzwf5mdq',
  'addr1qx2fxv2umyhttkxyxp8x0dlpdt3k6cwng5pxj3jhsydzer3n0d3vllmyqwsx5wktcd8cc3sq835lu7drv2xwl2wywfgse35a3x',
]

const METHOD = {
  name: 'Tether USD (Tron)',
  asset: 'USDT',
  limits: { minimum: '10', maximum: '1000000' },
  deposit_network_info: { network: 'Tron', confirmation_time: '~2' },
}

const Instructions = () => (
  <BaseDepositInstructionsView
    asset="USDT"
    method={METHOD}
    formatAsset={amount => `${amount} USDT`}
    onConfirm={doNothing}
    onClose={doNothing}
    onSupport={doNothing}
  />
)

export const DepositGallery = () => (
  <>
    <Specimens title="addresses, and what can be done with them">
      <Layout flex gap={5}>
        {ADDRESSES.map(address => (
          <CryptoFullAddress key={address} address={address} />
        ))}
        <DepositActions
          assetName="XBT"
          onCopyAddress={doNothing}
          onCopyTagOrMemo={doNothing}
          onShareAddress={doNothing}
        />
      </Layout>
    </Specimens>
    <Specimens title="instructions">
      <SampleScreen component={Instructions} height={640} />
    </Specimens>
  </>
)
