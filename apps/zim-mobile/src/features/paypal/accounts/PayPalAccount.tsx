import { useTranslation } from 'react-i18next'
import { PayPalSvg } from '@veltra/common-components/brand-marks'
import { Card } from '@veltra/design/card'
import { IconButton } from '@veltra/design/icon-button'
import { Trash } from '@veltra/design/icons/Trash'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'

interface PayPalAccountProps {
  accountId: string
  /** As the exchange shows the account. */
  name: string
  onDelete: (accountId: string) => void
  disabled: boolean
}

export const PayPalAccount = ({ accountId, name, onDelete, disabled }: PayPalAccountProps) => {
  const { t } = useTranslation()
  return (
    <Card>
      <Layout horizontal align="center" gap={5}>
        <PayPalSvg size={32} />
        <Layout flex>
          <Text numberOfLines={1} ellipsizeMode="middle">
            {name}
          </Text>
        </Layout>
        <IconButton
          icon={Trash}
          emphasis="medium"
          size="sm"
          accessibilityLabel={t('Shared.removeNamed', { name })}
          testID="Trash"
          disabled={disabled}
          onPress={() => onDelete(accountId)}
        />
      </Layout>
    </Card>
  )
}
