import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import { localeSelector } from '@veltra/app-shared/appShared'
import { dateTimePresets } from '@veltra/app-shared/intl/dateTimePresets'
import { CircleIcon } from '@veltra/design/circle-icon'
import { BackHistory } from '@veltra/design/icons/BackHistory'
import { AccountSectionItem } from '@veltra/user-account/rows/AccountSectionItem'
import { accountCreationDateSelector } from '@veltra/user-account/selectors'

export const MemberSinceSectionItem = () => {
  const { t } = useTranslation()
  const locale = useSelector(localeSelector)
  const seconds = Number.parseInt(String(useSelector(accountCreationDateSelector)), 10)
  if (!seconds) return null
  const date = dateTimePresets.DATE_FULL_NO_DAY(locale)(new Date(seconds * 1000))
  return (
    <AccountSectionItem
      isLastItem
      left={<CircleIcon icon={BackHistory} />}
      title={t('Account.settings.accountDetails.items.memberSince', { date })}
      titleTone="neutral"
    />
  )
}
