import i18next from 'i18next'
import { getZendeskJwt } from '@veltra/api/operations/zendesk'
import { canOpenLink, openLink } from '@veltra/platform/links'
import { getSiteUrl } from '../sitePages'

const HELP_CENTRE_LANGUAGES = ['en', 'fr', 'it', 'pt', 'ja', 'es']
const GENERAL_FORM = '96688'

interface AuthProvider {
  isAuthenticated: () => boolean
}

interface UrlOpener {
  openURL: (url: string) => Promise<unknown>
}

/** The way out to the help centre, the legal pages and the survey. */
export class OpenSupportService {
  /** Whether the help centre gets to know who asks. Follows a remote flag. */
  supportAuthWebview = false

  constructor(
    private readonly openSupportServiceAuthProvider?: AuthProvider,
    private readonly urlOpener: UrlOpener = { openURL: openLink },
  ) {}

  getSupportedLanguageTag() {
    return HELP_CENTRE_LANGUAGES.find(tag => tag === i18next.resolvedLanguage) ?? 'en'
  }

  openSupport() {
    return this.openUrl(getSiteUrl('helpCentre', `/hc/${this.getSupportedLanguageTag()}`))
  }

  /** Opens an article of the help centre, at one of its headings if there is an anchor. */
  openArticle(id: string, anchor?: string) {
    return this.openUrl(getSiteUrl('helpCentre', `/hc/articles/${id}${anchor ? `#${anchor}` : ''}`))
  }

  openCategory(id: string) {
    return this.openUrl(getSiteUrl('helpCentre', `/hc/categories/${id}`))
  }

  openSection(id: string) {
    return this.openUrl(getSiteUrl('helpCentre', `/hc/sections/${id}`))
  }

  openForm(id = GENERAL_FORM) {
    return this.openUrl(
      getSiteUrl('helpCentre', '/hc/requests/new', { ticket_form_id: id, utm_source: 'app' }),
    )
  }

  openGenericForm() {
    return this.openUrl(getSiteUrl('helpCentre', '/hc/requests/new'))
  }

  openQualtricsSurvey(id: string, userHash?: string) {
    return this.openUrl(getSiteUrl('survey', `/jfe/form/${id}`, userHash ? { USER_HASH: userHash } : {}))
  }

  /** The page's name may end in an anchor: "ca-disclaimers#prs". */
  openLegal(page: string) {
    return this.openUrl(getSiteUrl('site', `/legal/${page}`))
  }

  /** Whether the address was opened: nothing happens where nothing on the device can open it. */
  async openFullUrl(url: string) {
    const canOpen = await canOpenLink(url)
    if (canOpen) await this.openUrl(url)
    return canOpen
  }

  async openUrl(url: string) {
    await this.urlOpener.openURL(await this.getSignedInUrl(url))
  }

  /** Leads past the help centre's sign-in, or straight to the address when that can't be had. */
  private async getSignedInUrl(url: string) {
    try {
      if (!this.supportAuthWebview || !this.openSupportServiceAuthProvider?.isAuthenticated()) return url
      const { data } = await getZendeskJwt({ query: { app: 'support' } })
      const jwt = data?.result.jwt
      return jwt ? getSiteUrl('helpCentre', '/access/jwt', { jwt, return_to: url }) : url
    } catch {
      return url
    }
  }
}
