/*
 * Checks which address OpenSupportService hands to its opener, with the platform's build addresses
 * and the token request mocked. The opener is injected, so one spy sees every call. The cases
 * cover the plain addresses, the choice of language, the detour through the help centre's sign-in,
 * and what happens when the token or the opener fails.
 */
import { getZendeskJwt } from '@veltra/api/operations/zendesk'
import i18next from 'i18next'
import { beforeEach, expect, it, vi } from 'vitest'
import { OpenSupportService } from './OpenSupportService'

// The origins are read once when sitePages loads. Vitest hoists this mock above the imports, so
// they are read from here.
vi.mock('@veltra/platform/buildEnvironment', () => ({
  buildEnvironment: {
    VELTRA_URL: 'https://exchange.test',
    VELTRA_SUPPORT_URL: 'https://help.test',
    VELTRA_SURVEY_URL: 'https://survey.test',
  },
}))
vi.mock('@veltra/api/operations/zendesk')

const HELP = 'https://help.test/hc'
const openURL = vi.fn<(url: string) => Promise<void>>()
const replyWith = (result: object) =>
  vi
    .mocked(getZendeskJwt)
    .mockResolvedValue({ data: { result } } as Awaited<ReturnType<typeof getZendeskJwt>>)

// mockReset also drops the rejection that a test gave the opener. German is not among the help
// centre's languages, so the first case below falls back to "en".
beforeEach(() => {
  openURL.mockReset()
  i18next.resolvedLanguage = 'de'
})

// The survey gets a query of its own, which replaces the default, so its addresses carry no
// utm_source. An empty hash counts as none and leaves no question mark behind.
it.each<[string, (service: OpenSupportService) => Promise<unknown>]>([
  [`${HELP}/en?utm_source=app`, service => service.openSupport()],
  [`${HELP}/articles/3600-Codes?utm_source=app#lost`, service => service.openArticle('3600-Codes', 'lost')],
  [`${HELP}/requests/new?ticket_form_id=96688&utm_source=app`, service => service.openForm()],
  ['https://survey.test/jfe/form/SV_1', service => service.openQualtricsSurvey('SV_1', '')],
  ['https://survey.test/jfe/form/SV_1?USER_HASH=ab1', service => service.openQualtricsSurvey('SV_1', 'ab1')],
  ['https://exchange.test/legal/ca?utm_source=app#prs', service => service.openLegal('ca#prs')],
  ['https://news.test/', service => service.openFullUrl('https://news.test/')],
])('opens %s', async (url, open) => {
  // Without an auth provider, and with the flag at its initial false, the address reaches the
  // opener unchanged.
  await open(new OpenSupportService(undefined, { openURL }))
  expect(openURL.mock.calls).toEqual([[url]])
})

it('speaks the language of the app where the help centre knows it', async () => {
  i18next.resolvedLanguage = 'ja'
  await new OpenSupportService(undefined, { openURL }).openSupport()
  expect(openURL).toHaveBeenCalledWith(`${HELP}/ja?utm_source=app`)
})

const ARTICLE = `${HELP}/articles/1?utm_source=app`
/**
 * The whole article address travels as one parameter, so its own question mark and query must be
 * escaped.
 */
const SIGNED_IN = `https://help.test/access/jwt?jwt=token&return_to=${encodeURIComponent(ARTICLE)}`

// Both conditions must hold: with either the flag or the session missing, the article opens
// directly even though a token could be had.
it.each([
  { isOn: true, isAuthenticated: () => true, url: SIGNED_IN },
  { isOn: false, isAuthenticated: () => true, url: ARTICLE },
  { isOn: true, isAuthenticated: () => false, url: ARTICLE },
])('signs in to the help centre when it may and can: %o', async ({ isOn, isAuthenticated, url }) => {
  replyWith({ jwt: 'token' })
  const service = new OpenSupportService({ isAuthenticated }, { openURL })
  service.supportAuthWebview = isOn
  await service.openArticle('1')
  expect(openURL.mock.calls).toEqual([[url]])
})

it('opens the page itself when the sign-in fails, and reports a page that nothing opens', async () => {
  // The two failures end differently: the one for the token is swallowed and the bare address
  // used, while the opener's reaches the caller.
  vi.mocked(getZendeskJwt).mockRejectedValue(new Error('offline'))
  openURL.mockRejectedValue(new Error('no browser'))
  const service = new OpenSupportService({ isAuthenticated: () => true }, { openURL })
  service.supportAuthWebview = true
  await expect(service.openArticle('1')).rejects.toThrow('no browser')
  expect(openURL.mock.calls).toEqual([[ARTICLE]])
})
