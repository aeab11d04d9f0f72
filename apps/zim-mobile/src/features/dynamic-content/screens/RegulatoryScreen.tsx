import { useSelector } from 'react-redux'
import { localeSelector } from '@veltra/app-shared/appShared/selectors'
import { splitLocale } from '@veltra/app-shared/intl/locale'
import { Button } from '@veltra/design/button'
import { Screen } from '@veltra/design/screen'
import { ContentBody } from '../components/ContentBody'
import { DynamicComponent } from '../components/DynamicComponent'
import { useNotice } from '../hooks/useNotice'
import { dynamicContentFactsSelector } from '../state/facts'
import { getTranslatedString } from '../state/getTranslatedString'

/** Something that the user has to read and accept before anything else. */
export const RegulatoryScreen = () => {
  const { item, accept, isFresh, isBusy } = useNotice()
  const facts = useSelector(dynamicContentFactsSelector)
  const [language] = splitLocale(useSelector(localeSelector))
  const translations = item?.translatedAcceptButtonTitles
  return (
    <Screen
      scrollable
      hasSafeArea
      footer={
        <Button
          spacingHorizontal={7}
          text={getTranslatedString({ englishTranslation: translations?.en ?? '', translations, language })}
          loading={isBusy}
          disabled={isFresh}
          onPress={accept}
        />
      }
    >
      <ContentBody>
        {item && (
          <DynamicComponent component={item.component} props={item.props} facts={facts}>
            {item.children}
          </DynamicComponent>
        )}
      </ContentBody>
    </Screen>
  )
}
