import { useSelector } from 'react-redux'
import { localeSelector } from '@veltra/app-shared/appShared/selectors'
import { splitLocale } from '@veltra/app-shared/intl/locale'
import { Button } from '@veltra/design/button'
import { Screen } from '@veltra/design/screen'
import { ContentBody } from '../components/ContentBody'
import { useNotice } from '../hooks/useNotice'
import { translate } from '../state/translate'

/** Something that the user has to read and accept before anything else. */
export const RegulatoryScreen = () => {
  const { item, accept, isBusy } = useNotice()
  const [language] = splitLocale(useSelector(localeSelector))
  const titles = item?.translatedAcceptButtonTitles
  return (
    <Screen
      scrollable
      hasSafeArea
      footer={
        <Button
          spacingHorizontal={7}
          text={translate(titles?.en ?? '', titles, language)}
          loading={isBusy}
          onPress={accept}
        />
      }
    >
      <ContentBody item={item} />
    </Screen>
  )
}
