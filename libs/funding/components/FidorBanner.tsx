/*
 * Shows a warning that opens a support article. The press belongs to the whole notification, so
 * the link in the text only gets the look that `linkType` gives it and has no handler of its own.
 */
import { Trans } from 'react-i18next'
import { config } from '@veltra/app-shared/config'
import { recordError } from '@veltra/app-shared/recordError'
import { Warning } from '@veltra/design/icons/Warning'
import { Notification } from '@veltra/design/notification'
import { FoundationText } from '@veltra/design/text'
import { openSupportService } from '@veltra/support/openSupportService'

/**
 * A failure to open is recorded instead of ending as an unhandled rejection.
 */
const openArticle = () =>
  void openSupportService.openArticle(config.VELTRA_FIDOR_ARTICLE_ID ?? '').catch(recordError)

/** What users of Fidor Bank have to know. Callers ask `isFidorBannerVisibleSelector` first. */
export const FidorBanner = () => (
  <Notification
    icon={Warning}
    tone="warning"
    onPress={openArticle}
    renderTextWithLink={linkType => (
      <Trans
        i18nKey="Funding.fidorBanner"
        count={1}
        components={[<FoundationText key="text" />, <FoundationText key="link" type={linkType} />]}
      />
    )}
  />
)
