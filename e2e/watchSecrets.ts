import type { Page, Request } from 'playwright-core'

const SECRET_FIELDS = new Set([
  'password',
  'current_password',
  'confirm_password',
  'secret',
  'key',
  'tfa',
  'otp',
  'code',
  'step_up',
  // Who somebody is, is nobody else's business either.
  'ssn',
  'dob',
  'address1',
])

/** Operations whose answers hold a secret. */
const ISSUES_SECRETS = /\/csrf\/|token|step-up|settings\/tfa\/account|settings\/mfa\/main$/

const SETUP_KEY = /^[A-Z2-7]{32}$/

const isExchange = (request: Request) => new URL(request.url()).pathname.startsWith('/api/')

const readSent = (request: Request) => {
  try {
    return Object.entries<unknown>(request.postDataJSON() ?? {})
  } catch {
    return []
  }
}

/** Short codes also stand within longer numbers by chance. */
const holds = (text: string, secret: string) => {
  for (let at = text.indexOf(secret); at >= 0; at = text.indexOf(secret, at + 1)) {
    if (secret.length > 8 || !/\w/.test(`${text[at - 1] ?? ''}${text[at + secret.length] ?? ''}`)) return true
  }
  return false
}

/** All that the app keeps in the browser, and what its services were told. */
const readKept = (page: Page) =>
  page.evaluate(() =>
    JSON.stringify([
      location.href,
      history.state,
      document.cookie,
      { ...localStorage },
      { ...sessionStorage },
      (globalThis as { serviceLog?: unknown }).serviceLog,
    ]),
  )

/** Gathers the secrets that the user and the exchange send each other, and all that the app writes down or tells others. */
export function watchSecrets(page: Page) {
  const secrets = new Set<string>()
  const told: string[] = []
  const keep = (secret: unknown) => {
    if (typeof secret === 'string' && secret.length > 5) secrets.add(secret)
  }
  page.on('console', message => told.push(message.text()))
  page.on('request', request => {
    // The link of a mail brings its own secret.
    if (request.isNavigationRequest()) return
    if (!isExchange(request)) return void told.push(request.url(), request.postData() ?? '')
    for (const [name, value] of readSent(request)) if (SECRET_FIELDS.has(name)) keep(value)
  })
  page.on('response', async response => {
    const request = response.request()
    if (!isExchange(request) || !response.ok()) return
    keep(response.headers()['x-internal-auth'])
    if (!ISSUES_SECRETS.test(request.url())) return
    const { result } = await response.json().catch(() => ({ result: undefined }))
    ;[result?.data, result?.token, result?.csrf_token].forEach(keep)
  })
  return {
    /** What the exchange has last given out for an authenticator app. */
    getSetupKey: () => [...secrets].findLast(secret => SETUP_KEY.test(secret)) ?? '',
    /** Those that can be found where none may be. */
    async findLeaks() {
      if (secrets.size === 0) throw new Error('No secret was seen')
      const texts = [...told, await readKept(page)]
      return [...secrets].filter(secret => texts.some(text => holds(text, secret)))
    },
  }
}
