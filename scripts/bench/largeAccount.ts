import type { Page } from 'playwright-core'

/** What the exchange tells of this coin, a large one tells of many others, too. */
const MODEL = { code: 'XRP', name: 'Ripple' }
const COINS = 280
const ORDERS = 1000
const ADDRESSES = 400
const CARDS = 2000
/** The prices of the other coins follow that of the model group by group, as no exchange tells all at once. */
const GROUPS = 10
const GROUP_PAUSE_IN_MS = 100

const LETTERS = 'ABCDEFGHIJKLMNOPQRSTUVWXYZ'
const CODES = Array.from({ length: COINS }, (_none, index) => {
  const [first, second] = [LETTERS[Math.floor(index / LETTERS.length)], LETTERS[index % LETTERS.length]]
  return `Q${first}${second}`
})

type Data = Record<string, unknown>

const times = <Value>(length: number, create: (index: number) => Value) =>
  Array.from({ length }, (_none, index) => create(index))

const isOfModel = (value: unknown) => JSON.stringify(value).includes(MODEL.code)
const copyTo = <Value>(code: string, value: Value) =>
  JSON.parse(
    JSON.stringify(value).replaceAll(MODEL.code, code).replaceAll(MODEL.name, `Coin ${code}`),
  ) as Value

/** Adds to each record of the model those of the other coins. */
const addCoins = <Value>(records: readonly Value[]) =>
  records.flatMap(record =>
    isOfModel(record) ? [record, ...CODES.map(code => copyTo(code, record))] : [record],
  )

/** An order in each market of a coin, and all others in one. */
const addOrders = ([order]: readonly Data[]) =>
  times(ORDERS, index => ({
    ...copyTo(CODES[index] ?? MODEL.code, order),
    order_id: `O${index}`,
    limit_price: Number(order?.['limit_price']) * (1 - index / (2 * ORDERS)),
  }))

const ENLARGED_ANSWERS: readonly [RegExp, (result: never) => unknown][] = [
  [
    /\/markets\/tickers/,
    ({ data }: { data: Data }) => ({ data: Object.fromEntries(addCoins(Object.entries(data))) }),
  ],
  [/\/api\/internal\/markets(\/assets|\/user)?(\?|$)/, addCoins],
  [/\/(deposits|withdrawals)\/methods/, addCoins],
  [
    /\/withdrawals\/addresses\?/,
    ([address]: Data[]) =>
      times(ADDRESSES, index => ({
        ...address,
        id: `Wallet ${index}`,
        info: { address: `bc1q${String(index).padStart(38, 'ar0srrr7xfkvy5l643')}` },
      })),
  ],
]

const ENLARGED_SNAPSHOTS: Readonly<Record<string, (data: never) => unknown>> = {
  balances: addCoins,
  executions: addOrders,
  instrument: ({ pairs }: { pairs: Data[] }) => ({ pairs: addCoins(pairs) }),
}

const enlargeSnapshot = (text: string) => {
  const message = JSON.parse(text) as { channel?: string; type?: string; data: never }
  const enlarge = message.type === 'snapshot' && ENLARGED_SNAPSHOTS[message.channel ?? '']
  return enlarge ? JSON.stringify({ ...message, data: enlarge(message.data) }) : text
}

type Subscription = { method?: string; params?: { channel?: string; symbol?: string[] } }

/** Lets the coins that the exchange doesn't know have the prices of the model. */
const addPrices = (page: Page) =>
  page.routeWebSocket(/\/ws\/v2\/frontend/, client => {
    const server = client.connectToServer()
    const followed = new Set<string>()
    client.onMessage(text => {
      const message = JSON.parse(String(text)) as Subscription
      const { channel, symbol: symbols } = message.params ?? {}
      if (channel !== 'ticker' || !symbols) return server.send(text)
      const [others, known] = [true, false].map(isOther =>
        symbols.filter(symbol => CODES.includes(symbol.slice(0, 3)) === isOther),
      )
      for (const symbol of others ?? []) {
        if (message.method === 'subscribe') followed.add(symbol)
        else followed.delete(symbol)
      }
      // The model stays subscribed for the others.
      const models = others?.map(symbol => symbol.replace(/^\w+/, MODEL.code)) ?? []
      const symbol =
        message.method === 'subscribe'
          ? [...new Set([...(known ?? []), ...models])]
          : known?.filter(name => !name.startsWith(MODEL.code))
      if (symbol?.length) server.send(JSON.stringify({ ...message, params: { ...message.params, symbol } }))
    })
    server.onMessage(raw => {
      const text = String(raw)
      client.send(enlargeSnapshot(text))
      const { channel, data } = JSON.parse(text) as { channel?: string; data: { symbol: string }[] }
      if (channel !== 'ticker') return
      for (const ticker of data.filter(({ symbol }) => symbol.startsWith(MODEL.code))) {
        const copies = CODES.map(code => copyTo(code, ticker)).filter(({ symbol }) => followed.has(symbol))
        for (let group = 0; group < GROUPS; group++) {
          const part = copies.filter((_copy, index) => index % GROUPS === group)
          const say = () => client.send(JSON.stringify({ channel, type: 'update', data: part }))
          if (part.length > 0) setTimeout(say, group * GROUP_PAUSE_IN_MS)
        }
      }
    })
  })

/**
 * Makes the account that of somebody who trades for a living, at an exchange with thousands of markets. It needs an order in
 * the market of the model, and an address.
 */
export async function enlargeAccount(page: Page) {
  for (const [path, enlarge] of ENLARGED_ANSWERS) {
    await page.route(path, async route => {
      const response = await route.fetch()
      const answer = (await response.json()) as { result: never }
      await route.fulfill({ response, json: { ...answer, result: enlarge(answer.result) } })
    })
  }
  await page.route(/\/sandbox\/cards\/[^/]*\/$/, async route => {
    const cards = (await (await route.fetch()).json()) as Data[]
    const now = Math.floor(Date.now() / 1000)
    await route.fulfill({
      json: times(CARDS, index => ({
        ...cards[index % cards.length],
        id: `C${index}`,
        created: now - index,
        pinned: index === 0,
      })),
    })
  })
  await page.routeWebSocket(/\/ws\/v2\/private/, client => {
    const server = client.connectToServer()
    server.onMessage(text => client.send(enlargeSnapshot(String(text))))
  })
  await addPrices(page)
}
