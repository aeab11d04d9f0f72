import { useTranslation } from 'react-i18next'
import { useDispatch } from 'react-redux'
import { getCommonAssetName } from '@veltra/api/assetNames'
import { AssetClass } from '@veltra/api/operations/marketRecords'
import type { WithdrawalMethod } from '@veltra/api/operations/fundingRecords'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { toAddressInfo } from '@veltra/funding/addresses/toAddressInfo'
import { isAddressValid } from '@veltra/funding/addressRules'
import { useWithdrawalAddressValidation } from '@veltra/funding/withdrawals/useWithdrawalAddressValidation'
import { FundingNavBar } from '@veltra/funding/components/FundingNavBar'
import { FundingNavBarVariant } from '@veltra/funding/components/fundingTitles'
import { getTag, isAddressDuplicate, isTagCalledMemo } from '@veltra/funding/details/displayNames'
import { FundingMode } from '@veltra/funding/fundingMode'
import { setNewWithdrawalAddressInfo } from '@veltra/funding/withdrawals/actions'
import { allAddressesForAssetSelector } from '@veltra/funding/withdrawals/selectors'
import { Routes } from '@veltra/navigation/Routes'
import { useAskOnce } from '@veltra/navigation/useAskOnce'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useParams } from '@veltra/navigation/useParams'
import { AddressEntryView } from './AddressEntryView'
import { useCheckedText } from './useCheckedText'

const TEXTS = {
  tag: {
    label: 'Funding.newAddress.tag',
    paste: 'Funding.pasteTagFromClipboard',
    hint: 'Funding.newAddress.addTagHint',
    error: 'Funding.newAddressError.invalidTag',
  },
  memo: {
    label: 'Funding.newAddress.memo',
    paste: 'Funding.pasteMemoFromClipboard',
    hint: 'Funding.newAddress.addMemoHint',
    error: 'Funding.newAddressError.invalidMemo',
  },
}

const isRequired = ({ validate }: Pick<WithdrawalMethod, 'validate'> = {}) =>
  [validate?.tag, validate?.memo].some(rule => rule && rule.optional !== true)

/** What some coins need besides the address, so that the other side knows whose they are. */
export const AddressMemoTagInput = () => {
  const { t } = useTranslation()
  const { assetId, address, method, addressText = '', tagOrMemo } = useParams<Routes.AddressMemoTagInput>()
  const dispatch = useDispatch()
  const { navigate } = useNavigation()
  useAskOnce()
  const { mutateAsync: askExchange } = useWithdrawalAddressValidation()
  const rules = method?.validate
  const kind = isTagCalledMemo(assetId, rules) ? 'memo' : 'tag'
  const saved = useParameterizedSelector(allAddressesForAssetSelector, { assetName: assetId })
  const texts = TEXTS[kind]
  const needsText = isRequired(method)
  const asset = getCommonAssetName(assetId)

  const entry = useCheckedText({
    initialText: tagOrMemo ?? (address && getTag(address)) ?? '',
    check: async value => {
      const rule = rules?.[kind]
      if (rule?.max_length && value.length > rule.max_length) {
        return t('Funding.newAddress.description.validationErrorTooLong', { count: rule.max_length })
      }
      if (!isAddressValid(value, rule)) return t(texts.error)
      const isRepeated = !address && isAddressDuplicate(saved, method, addressText, value)
      if (isRepeated) return t('Funding.newAddressError.repeated')
      const fault = await askExchange({
        asset: assetId,
        asset_class: AssetClass.Currency,
        method: method?.name ?? '',
        // Both go by this name here.
        info: { address: addressText, ...(value && { tag: value }) },
      })
      return fault ? t(texts.error) : undefined
    },
    onValid: value => {
      dispatch(setNewWithdrawalAddressInfo(toAddressInfo({ method, addressText, tagOrMemo: value })))
      navigate(Routes.AddressDescriptionInput, { assetId, address, addressText, method, tagOrMemo: value })
    },
  })
  return (
    <AddressEntryView
      header={
        <FundingNavBar
          variant={FundingNavBarVariant.AddressMemoTagInput}
          asset={assetId}
          isTag={kind === 'tag'}
          isEditing={address !== undefined}
          mode={FundingMode.Withdraw}
        />
      }
      label={t(needsText ? texts.label : `${texts.label}Optional`)}
      pasteLabel={t(texts.paste)}
      notToPaste={addressText}
      hint={t(texts.hint, { asset })}
      text={entry.text}
      setText={entry.change}
      errorText={entry.errorText}
      isSubmitting={entry.isChecking}
      nextButtonDisabled={!rules || (needsText && entry.text.trim() === '')}
      onNextPress={entry.submit}
      isBinding
      onSubmitPress={() => entry.change(entry.text.trim())}
    />
  )
}
