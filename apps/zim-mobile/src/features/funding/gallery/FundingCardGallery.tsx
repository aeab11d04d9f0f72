import { useState } from 'react'
import { Specimens } from '@veltra/design/gallery/Specimens'
import { CircleIcon } from '@veltra/design/circle-icon'
import { Wallet } from '@veltra/design/icons/Wallet'
import { Layout } from '@veltra/design/layout'
import { HoldWarningCheckbox } from '@veltra/funding/components/HoldWarningCheckbox'
import { MethodCardButton } from '@veltra/funding/components/MethodCardButton'
import { PayPalAccountSelectButton } from '@veltra/funding/components/PayPalAccountSelectButton'
import { PlaidUSBankSelectButton } from '@veltra/funding/components/PlaidUSBankSelectButton'
import { SelectionButton } from '@veltra/funding/components/SelectionButton'
import { SelectNetworkList } from '@veltra/funding/components/SelectNetworkList'
import { SepaBigInfo, SepaInfo } from '@veltra/funding/components/SepaInfo'
import { FundingStakingButtons } from '@veltra/funding/FundingStakingButtons'
import type { FundingSDKListItem } from '@veltra/funding/methods/types'

const doNothing = () => undefined

const createItem = (itemTitle: string, ...itemTags: string[]) =>
  ({ type: 'ManualTransferMethods', itemTitle, itemTags, data: { sdkMethods: [] } }) as FundingSDKListItem

const NETWORKS = [
  createItem('Ethereum', '~ 3 minutes', '2.5 USDT fee', '10 USDT minimum'),
  createItem('Tron', '~ 2 minutes', 'No fee', ''),
  createItem('Arbitrum One'),
]

export const FundingCardGallery = () => {
  const [isChecked, setIsChecked] = useState(true)
  return (
    <>
      <Specimens title="networks">
        <Layout flex gap={5}>
          <SelectNetworkList networks={NETWORKS} onSelect={doNothing} isFullPage />
          <MethodCardButton method={createItem('Ether (Hex)', '6 confirmations')} onPress={doNothing} />
        </Layout>
      </Specimens>
      <Specimens title="what was chosen">
        <Layout flex gap={4}>
          <PayPalAccountSelectButton accountId="a" name="ma***@sandbox.example" onPress={doNothing} />
          <PlaidUSBankSelectButton name="First Sandbox Bank" accountNumber="0012345678" onPress={doNothing} />
          <PlaidUSBankSelectButton
            needsReauthorization
            name="A bank with a name that is far too long for its place"
            accountNumber="0012345678"
            onPress={doNothing}
          />
          <SepaInfo isInstant onPress={doNothing} />
          <SepaBigInfo isInstant={false} onPress={doNothing} />
        </Layout>
      </Specimens>
      <Specimens title="an entry: chosen, edited, loading">
        <Layout flex gap={4}>
          <SelectionButton
            leftNode={<CircleIcon icon={Wallet} />}
            title="Savings"
            description="bc1q…mdq"
            onPress={doNothing}
          />
          <SelectionButton isEditing title="Savings" onEdit={doNothing} onDelete={doNothing} />
          <SelectionButton isLoading />
        </Layout>
      </Specimens>
      <Specimens title="what can be done">
        <Layout flex gap={4}>
          <FundingStakingButtons onDepositPress={doNothing} onWithdrawPress={doNothing} />
          <FundingStakingButtons
            onDepositPress={doNothing}
            onWithdrawPress={doNothing}
            onTransferPress={doNothing}
          />
          <FundingStakingButtons fundingLoading onTransferPress={doNothing} />
        </Layout>
      </Specimens>
      <Specimens title="hold">
        <Layout flex>
          <HoldWarningCheckbox
            selected={isChecked}
            onChange={setIsChecked}
            label="I know that I can’t withdraw this money for 7 days."
            ctaLabel="Learn more"
            onLearnMorePress={doNothing}
          />
        </Layout>
      </Specimens>
    </>
  )
}
