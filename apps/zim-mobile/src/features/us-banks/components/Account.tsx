import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import type { PlaidBank } from '@veltra/api/operations/linkedAccountRecords'
import { Divider } from '@veltra/design/divider'
import { IconButton } from '@veltra/design/icon-button'
import { Edit } from '@veltra/design/icons/Edit'
import { Trash } from '@veltra/design/icons/Trash'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'
import { BankRequiresReauthorizationBanner } from '@veltra/funding/components/BankRequiresReauthorizationBanner'
import { BankFrame, BankLogo } from '@veltra/funding/components/LinkedBank'
import { useInstitutionLogo } from '../hooks/useInstitutionLogo'

interface AccountProps {
  bank: PlaidBank
  /** These take the id of the connection. */
  onEdit: (itemId: string) => void
  onReauthorize?: (itemId: string) => void
  onDelete: (bank: PlaidBank) => void
  /** The user has to sign in at the bank again. */
  authorizationExpired?: boolean
  disabled: boolean
}

const HIDDEN = '••••• '

/** A linked bank with its accounts, to change or remove. */
export const Account = ({
  bank,
  onEdit,
  onReauthorize,
  onDelete,
  authorizationExpired = false,
  disabled,
}: AccountProps) => {
  const { t } = useTranslation()
  const { item_id, institution_id, institution_name, accounts } = bank
  return (
    <Layout gap={4}>
      <View style={disabled && styles.disabled} aria-disabled={disabled}>
        <BankFrame needsReauthorization={authorizationExpired}>
          <Layout gap={5} spacing={5}>
            <Layout horizontal align="center" gap={4}>
              <BankLogo logo={useInstitutionLogo(institution_id)} />
              <Layout flex>
                <Text type="heading5" numberOfLines={1}>
                  {institution_name}
                </Text>
              </Layout>
              <IconButton
                icon={Edit}
                emphasis="none"
                size="sm"
                accessibilityLabel={t('Shared.edit')}
                disabled={disabled}
                onPress={() => onEdit(item_id)}
              />
              <IconButton
                icon={Trash}
                emphasis="none"
                size="sm"
                accessibilityLabel={t('Shared.delete')}
                disabled={disabled}
                onPress={() => onDelete(bank)}
              />
            </Layout>
            {accounts.length > 0 && <Divider />}
            {accounts.map(({ account_id, account_name, account_number }) => (
              <Layout key={account_id} horizontal justify="between" gap={4}>
                <Layout shrink>
                  <Text type="body2">{account_name}</Text>
                </Layout>
                <Text type="body2" tone="neutral">{`${HIDDEN}${account_number ?? ''}`}</Text>
              </Layout>
            ))}
          </Layout>
        </BankFrame>
      </View>
      {authorizationExpired && onReauthorize && (
        <BankRequiresReauthorizationBanner
          name={institution_name}
          itemId={item_id}
          onReauthorizePress={onReauthorize}
        />
      )}
    </Layout>
  )
}

const styles = StyleSheet.create({ disabled: { opacity: 0.5, pointerEvents: 'none' } })
