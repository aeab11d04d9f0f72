/*
 * Runs the plug-in in real i18next instances with built-in English and German texts, and replaces
 * `fetch`, so that each test decides what the service answers. `start` builds such an instance and
 * hands back the plug-in with a function that reads two texts at the moment of the call.
 * Corrections come in through a request, which needs "prod" or "dev" as environment, or directly
 * through `applyTranslations`, which works while the flag is off.
 */
import i18next from 'i18next'
import { beforeEach, expect, it, vi } from 'vitest'
import { asyncStorageService } from '@veltra/framework/storage'
import { errorReporting } from '@veltra/platform/errorReporting'
import { PhrasePlugin } from './PhrasePlugin'

const CACHE_KEY = 'phrase_ota_translations_translation_de'
const CONFIG = {
  distribution: 'app',
  environments: { prod: 'live', dev: 'trial' },
  version: '1.2.3',
  fileFormat: 'i18next_4',
}

const fetchTexts = vi.fn<(url: string) => Promise<Response>>()
const report = vi.spyOn(errorReporting, 'captureMessage')
/**
 * Makes a new `Response` for each call, because a body can be read only once. Without a file the
 * body stays undefined: the constructor throws when a 304 comes with one.
 */
const answer = (status: number, file?: object) => () =>
  Promise.resolve(new Response(file && JSON.stringify(file), { status }))

const start = async (language: string, config: Parameters<typeof PhrasePlugin.withConfig>[0] = CONFIG) => {
  const plugin = PhrasePlugin.withConfig(config)
  const i18n = i18next.createInstance()
  await i18n.use(plugin).init({
    lng: language,
    fallbackLng: 'en',
    resources: {
      en: { translation: { buy: 'Buy', sell: 'Sell' } },
      de: { translation: { buy: 'Kaufen', sell: 'Verkaufen' } },
    },
  })
  return { plugin, i18n, texts: () => [i18n.t('buy'), i18n.t('sell')] }
}

beforeEach(async () => {
  vi.stubGlobal('fetch', fetchTexts)
  fetchTexts.mockReset().mockImplementation(answer(304))
  report.mockClear()
  await asyncStorageService.removeItem(CACHE_KEY)
})

it('asks for texts only while the flag names an environment, and keeps what it got', async () => {
  const { plugin, texts } = await start('de-DE')
  expect(fetchTexts).not.toHaveBeenCalled()

  fetchTexts.mockImplementation(answer(200, { buy: 'Erwerben' }))
  plugin.updatePhraseEnv('dev')
  plugin.updatePhraseEnv('dev')
  await vi.waitFor(() => expect(texts()).toEqual(['Erwerben', 'Verkaufen']))
  expect(fetchTexts).toHaveBeenCalledOnce()
  // "dev" is looked up in `environments` and becomes "trial", "de-DE" becomes the file locale
  // "de", and "i18next_4" is asked for as "i18next".
  expect(fetchTexts.mock.lastCall?.[0]).toMatch(/\/app\/trial\/de\/i18next\?.*&app_version=1\.2\.3$/)

  plugin.updatePhraseEnv('off')
  // Switching off stops the requests but lays no original back, so "Erwerben" stays.
  await plugin.requestOTAUpdate()
  expect(fetchTexts).toHaveBeenCalledOnce()
  expect(texts()).toEqual(['Erwerben', 'Verkaufen'])
})

it.each([
  ['keeps the last file when nothing is new', answer(304), 'Erwerben', true],
  ['keeps the last file when the service fails', answer(500), 'Erwerben', true],
  ['keeps the last file without a network', () => Promise.reject(new Error('Offline')), 'Erwerben', true],
  ['returns to its own texts when the file is withdrawn', answer(404), 'Kaufen', false],
])('%s', async (_, response, text, isKept) => {
  // An update lays this cached "Erwerben" over "Kaufen" before it asks the service, and remembers
  // "Kaufen" as the original. The 404 lays that original back; the other answers leave the cached
  // text in place.
  await asyncStorageService.setItem(CACHE_KEY, '{"buy":"Erwerben"}')
  const { plugin, texts } = await start('de', { ...CONFIG, environment: 'prod' })
  fetchTexts.mockImplementation(response)
  await plugin.requestOTAUpdate()
  expect(texts()).toEqual([text, 'Verkaufen'])
  expect((await asyncStorageService.getItem(CACHE_KEY)) !== null).toBe(isKept)
})

it('corrects a text where the app has it, whichever file brings the correction', async () => {
  const [own, shared] = ['translation', 'shared'].map(namespace =>
    PhrasePlugin.withConfig({ ...CONFIG, namespace }),
  )
  const i18n = i18next.createInstance()
  await i18n
    .use(own!)
    .use(shared!)
    .init({
      lng: 'en',
      fallbackLng: 'en',
      fallbackNS: 'shared',
      resources: {
        en: { translation: { sign: { up: 'Sign up' } }, shared: { buy: 'Buy' } },
        de: { translation: { sign: { up: 'Registrieren' } }, shared: { buy: 'Kaufen' } },
      },
    })
  const texts = () => [i18n.t('sign.up'), i18n.t('buy')]
  // "sign.up" exists in `translation`, so the plug-in for `shared` writes it there. In `shared` it
  // would stay hidden, as i18next looks in `translation` first. "buy" goes the other way.
  shared!.applyTranslations({ sign: { up: 'Join' } })
  own!.applyTranslations({ buy: 'Get' })
  expect(texts()).toEqual(['Join', 'Get'])
  await i18n.changeLanguage('de')
  expect(texts()).toEqual(['Registrieren', 'Kaufen'])
})

it('gives texts to the language they were asked for when the user changes it meanwhile', async () => {
  const { plugin, i18n, texts } = await start('de')
  let respond: (response: Response) => void = () => {}
  fetchTexts.mockImplementationOnce(() => new Promise(resolve => (respond = resolve)))
  plugin.updatePhraseEnv('prod')
  // `respond` gets its resolver only when `fetch` is called, and the cache is read before that.
  // Changing the language or answering earlier would miss the request.
  await vi.waitFor(() => expect(fetchTexts).toHaveBeenCalledOnce())
  await i18n.changeLanguage('en')
  respond(new Response('{"buy":"Erwerben"}'))
  await vi.waitFor(() => expect(i18n.t('buy', { lng: 'de' })).toBe('Erwerben'))
  expect(texts()).toEqual(['Buy', 'Sell'])
})

it('reads the plural forms of the service, and takes no other text for one', async () => {
  const { plugin, i18n } = await start('ru')
  plugin.applyTranslations({
    orders: { open_0: '{{count}} ордер', open_1: '{{count}} ордера', open_2: '{{count}} ордеров' },
  })
  // Russian takes "one" for 1, "few" for 3 and "many" for 5, so the endings 0, 1 and 2 must have
  // been renamed to these forms.
  expect([1, 3, 5].map(count => i18n.t('orders.open', { count }))).toEqual([
    '1 ордер',
    '3 ордера',
    '5 ордеров',
  ])
  // No `line_0` stands beside it, so `line_2` is taken for an ordinary key and keeps its name.
  plugin.applyTranslations({ address: { line_2: 'Квартира' } })
  expect(i18n.t('address.line_2')).toBe('Квартира')
  await i18n.changeLanguage('en')
  plugin.applyTranslations({ day: '{{count}} day', day_plural: '{{count}} days' })
  expect([1, 3].map(count => i18n.t('day', { count }))).toEqual(['1 day', '3 days'])
})

it('does nothing but report a configuration without ids', async () => {
  const { plugin } = await start('de', { ...CONFIG, distribution: '' })
  expect(report).toHaveBeenCalledExactlyOnceWith('Bad PhrasePlugin project configuration', { level: 'error' })
  plugin.updatePhraseEnv('prod')
  await plugin.requestOTAUpdate()
  expect(fetchTexts).not.toHaveBeenCalled()
})
