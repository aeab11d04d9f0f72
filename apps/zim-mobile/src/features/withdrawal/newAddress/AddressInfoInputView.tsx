import type { ReactNode } from 'react'
import { useTranslation } from 'react-i18next'
import { translateApiErrorCode, type ApiErrorCode } from '@veltra/api/errorCodes'
import { IconButton } from '@veltra/design/icon-button'
import type { IconComponent } from '@veltra/design/icons/core/createIconComponent'
import { QrCode } from '@veltra/design/icons/QrCode'
import { Layout } from '@veltra/design/layout'
import { FundingNavBar } from '@veltra/funding/components/FundingNavBar'
import { FundingNavBarVariant } from '@veltra/funding/components/fundingTitles'
import { FundingMode } from '@veltra/funding/fundingMode'
import { AddressEntryView } from './AddressEntryView'

interface AddressInfoInputViewProps {
  /** The common name. */
  assetName: string
  addressText: string
  setAddressText: (text: string) => void
  errorText?: string
  /** Why the exchange has not taken it, which then shows alone. */
  submissionError?: ApiErrorCode
  nextButtonDisabled: boolean
  isSubmitting: boolean
  onNextPress: () => void
  onSubmitPress: () => void
  onCameraPress?: () => void
  isEditing?: boolean
  customLabel?: string
  customHint?: string
  pasteLabel?: string
  inputIcon?: IconComponent
  footer?: ReactNode
}

/** Asks where a coin is to go: an address, or an invoice. */
export const AddressInfoInputView = ({
  assetName,
  addressText,
  setAddressText,
  errorText,
  submissionError,
  onCameraPress,
  isEditing = false,
  customLabel,
  customHint,
  pasteLabel,
  inputIcon,
  ...view
}: AddressInfoInputViewProps) => {
  const { t } = useTranslation()
  return (
    <AddressEntryView
      {...view}
      header={
        <FundingNavBar
          variant={FundingNavBarVariant.AddressInfoInput}
          asset={assetName}
          isEditing={isEditing}
          mode={FundingMode.Withdraw}
        />
      }
      label={customLabel ?? t('Funding.newAddress.walletAddress')}
      pasteLabel={pasteLabel ?? t('Funding.pasteAddressFromClipboard')}
      hint={customHint ?? t('Funding.newAddress.addAddressHint', { asset: assetName })}
      text={addressText}
      setText={setAddressText}
      errorText={submissionError ? translateApiErrorCode(submissionError) : errorText}
      icon={inputIcon}
      addon={
        <Layout spacingStart={3}>
          <IconButton
            size="sm"
            tone="neutral"
            emphasis="none"
            icon={QrCode}
            accessibilityLabel={t('QrScanner.scanQrCode')}
            disabled={!onCameraPress}
            onPress={onCameraPress}
          />
        </Layout>
      }
    />
  )
}
