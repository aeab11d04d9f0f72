import { useTranslation } from 'react-i18next'
import { Button } from '@veltra/design/button'
import { Card } from '@veltra/design/card'
import { Layout } from '@veltra/design/layout'
import { Screen } from '@veltra/design/screen'
import { Text } from '@veltra/design/text'
import type { AddressDetails, FieldError } from '@veltra/funding/withdrawals/actions'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { toOptionText } from '../../fields/toOptionText'
import { useFieldTexts } from '../../fields/useFieldTexts'

interface FiatAddressConfirmationViewProps {
  /** The fields, in their order. */
  validationKeys: readonly string[]
  newWithdrawalAddressName: string
  newWithdrawalAddressInfo: AddressDetails
  /** What the exchange has refused. */
  errors?: readonly FieldError[]
  /** What isn't as the method wants it: a browser's way forward leads past the step that would say so. */
  wrongFields?: readonly string[]
  isSubmitting: boolean
  handleConfirm: () => void
}

interface Detail {
  label: string
  value: string
  isRefused?: boolean
  /** What has to be changed before the account can be saved. */
  fault?: string
}

const Row = ({ label, value, fault, isRefused = fault !== undefined }: Detail) => (
  <Layout>
    <Text type="body2" tone={isRefused ? 'negative' : 'neutral'}>
      {label}
    </Text>
    <Text tone={isRefused ? 'negative' : 'primary'}>{value}</Text>
    {!!fault && (
      <Text type="body2" tone="negative">
        {fault}
      </Text>
    )}
  </Layout>
)

export const FiatAddressConfirmationView = ({
  validationKeys,
  newWithdrawalAddressName,
  newWithdrawalAddressInfo,
  errors = [],
  wrongFields = [],
  isSubmitting,
  handleConfirm,
}: FiatAddressConfirmationViewProps) => {
  const { t } = useTranslation()
  const texts = useFieldTexts()
  const { goBack: back, closeFlow: close } = useNavigation()
  return (
    <Screen
      scrollable
      header={
        <Screen.NavBar
          title={t('Funding.newFiatAddress.confirmNewMethod')}
          subtitle={t('Funding.newFiatAddress.confirmNewMethodSubtitle')}
          onBack={isSubmitting ? undefined : back}
          onClose={isSubmitting ? undefined : close}
        />
      }
      footer={
        <Layout spacingHorizontal={5}>
          <Button
            text={t('Shared.confirm')}
            disabled={wrongFields.length > 0}
            loading={isSubmitting}
            onPress={handleConfirm}
            isBinding
          />
        </Layout>
      }
    >
      <Screen.ScrollView>
        <Layout spacingHorizontal={5} spacingVertical={5}>
          <Card>
            <Layout gap={5}>
              <Row label={t('Funding.newAddress.description.fieldLabel')} value={newWithdrawalAddressName} />
              {validationKeys.map(key => {
                const value = newWithdrawalAddressInfo[key] ?? ''
                const fault = wrongFields.includes(key) ? texts.error(key) : undefined
                if (!value && !fault) return null
                return (
                  <Row
                    key={key}
                    label={texts.label(key)}
                    value={key === 'account_type' ? toOptionText(value) : value}
                    isRefused={errors.some(({ field }) => field === key) || undefined}
                    fault={fault}
                  />
                )
              })}
            </Layout>
          </Card>
        </Layout>
      </Screen.ScrollView>
    </Screen>
  )
}
