/*
 * Offers a button that copies the address, a second one if the address comes with a tag or memo,
 * and a menu for sharing. The selected address is read from the store only to choose buttons and
 * labels; copying and sharing are left to the caller's callbacks.
 */
import { useTranslation } from 'react-i18next'
import { Button } from '@veltra/design/button'
import { ContextMenuButton } from '@veltra/design/context-menu'
import { IconButton } from '@veltra/design/icon-button'
import { Copy } from '@veltra/design/icons/Copy'
import { DotsHorizontal } from '@veltra/design/icons/DotsHorizontal'
import { Layout } from '@veltra/design/layout'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { selectedCryptoAddressSelector } from '../deposits/selectors'

interface DepositActionsProps {
  /** The exchange code. */
  assetName: string
  onCopyAddress: () => void
  onCopyTagOrMemo: () => void
  onShareAddress: () => void
  isLightningRequest?: boolean
}

/**
 * The menu has this one entry, so `onChange` goes straight to `onShareAddress` without a look at
 * the id. A second entry would need that check.
 */
const SHARE_ADDRESS = 'SHARE_ADDRESS'

/** What can be done with the deposit address above it. */
export const DepositActions = ({
  assetName,
  onCopyAddress,
  onCopyTagOrMemo,
  onShareAddress,
  isLightningRequest = false,
}: DepositActionsProps) => {
  const { t } = useTranslation()
  // With no address selected both are undefined, and one copy button remains.
  const { tag, memo } = useParameterizedSelector(selectedCryptoAddressSelector, { assetName }) ?? {}
  const hasTagOrMemo = !!(tag || memo)
  // A tag or memo wins over a Lightning request, because the short label has to stand beside a
  // second button. That button says TAG for a tag, but MEMO for XLM or where there is only a memo.
  const copied = hasTagOrMemo ? 'COPY_ADDRESS_SHORT' : isLightningRequest ? 'COPY_INVOICE' : 'COPY_ADDRESS'

  return (
    <Layout horizontal align="center" justify="center" gap={3}>
      <Button size="md" iconStart={Copy} text={t(`DEPOSITS.ACTIONS.${copied}`)} onPress={onCopyAddress} />
      {hasTagOrMemo && (
        <Button
          size="md"
          iconStart={Copy}
          text={t(`DEPOSITS.ACTIONS.${tag && assetName !== 'XLM' ? 'TAG' : 'MEMO'}`)}
          onPress={onCopyTagOrMemo}
        />
      )}
      <ContextMenuButton
        testID="context-menu"
        accessibilityLabel={t('Shared.options')}
        items={[{ id: SHARE_ADDRESS, label: t('DEPOSITS.ACTIONS.SHARE_ADDRESS') }]}
        onChange={onShareAddress}
      >
        <IconButton size="md" emphasis="medium" icon={DotsHorizontal} />
      </ContextMenuButton>
    </Layout>
  )
}
