import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import { useCopyToClipboard } from '@veltra/common-components/hooks/useCopyToClipboard'
import { CircleIcon } from '@veltra/design/circle-icon'
import { IconButton } from '@veltra/design/icon-button'
import { Copy } from '@veltra/design/icons/Copy'
import { CopySuccess } from '@veltra/design/icons/CopySuccess'
import { Key } from '@veltra/design/icons/Key'
import { Text } from '@veltra/design/text'
import { FaceContext } from '@veltra/design/touchable/FaceContext'
import { accountIibanSelector } from '@veltra/user-account/identity'
import { AccountSectionItem } from '@veltra/user-account/rows/AccountSectionItem'

/** The number by which support and banks find the account. */
export const CopyAccountIdSectionItem = () => {
  const { t } = useTranslation()
  const id = useSelector(accountIibanSelector)
  const { onPress, isCopied } = useCopyToClipboard({ value: id })
  if (!id) return null
  return (
    <AccountSectionItem
      left={<CircleIcon icon={Key} />}
      title={id}
      titleType="label1"
      subtitle={
        <Text type="body2" tone="neutral">
          {t('Account.settings.accountDetails.items.accountId')}
        </Text>
      }
      right={
        // The row is the button.
        <FaceContext value>
          <IconButton
            emphasis="none"
            size="sm"
            icon={isCopied ? CopySuccess : Copy}
            tone={isCopied ? 'positive' : 'neutral'}
            accessibilityLabel={t(isCopied ? 'Shared.copied' : 'Shared.copy')}
          />
        </FaceContext>
      }
      onPress={() => void onPress()}
    />
  )
}
