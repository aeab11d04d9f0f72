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
  isSubmitting: boolean
  handleConfirm: () => void
}

interface Detail {
  label: string
  value: string
  isRefused?: boolean
}

const Row = ({ label, value, isRefused = false }: Detail) => (
  <Layout>
    <Text type="body2" tone={isRefused ? 'negative' : 'neutral'}>
      {label}
    </Text>
    <Text tone={isRefused ? 'negative' : 'primary'}>{value}</Text>
  </Layout>
)

export const FiatAddressConfirmationView = ({
  validationKeys,
  newWithdrawalAddressName,
  newWithdrawalAddressInfo,
  errors = [],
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
          <Button text={t('Shared.confirm')} loading={isSubmitting} onPress={handleConfirm} />
        </Layout>
      }
    >
      <Screen.ScrollView>
        <Layout spacingHorizontal={5} spacingVertical={5}>
          <Card>
            <Layout gap={5}>
              <Row label={t('Funding.newAddress.description.fieldLabel')} value={newWithdrawalAddressName} />
              {validationKeys.map(key => {
                const value = newWithdrawalAddressInfo[key]
                if (!value) return null
                return (
                  <Row
                    key={key}
                    label={texts.label(key)}
                    value={key === 'account_type' ? toOptionText(value) : value}
                    isRefused={errors.some(({ field }) => field === key)}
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
