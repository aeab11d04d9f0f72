import './prepareWindow'
import type { ChartType } from '@veltra/market-data/assetPairDetails'
import { addTrade, loadBars, type Bar, type Trade } from './bars'
import { createOverlays } from './createOverlays'
import { drawMarket } from './drawMarket'
import { followTrades } from './followTrades'
import { readMarket, type Market } from './Market'
import type { PageRecord, PageSurroundings } from './PageRecord'
import { createTimes } from './times'

declare global {
  interface Window {
    veltraData?: PageRecord
    veltraPage?: PageSurroundings
    ReactNativeWebView?: { postMessage: (message: string) => void }
  }
}

const WEEK = 10_080
const MINUTE = 60
const RETRY = 5000
const YEAR_STUDY = '52 Week High/Low'

/** Phones listen through their web view, browsers through the window around the frame. */
const post = (message: 'chartLoaded' | 'reload') =>
  window.ReactNativeWebView
    ? window.ReactNativeWebView.postMessage(message)
    : window.parent.postMessage(message, window.location.origin)

const root = document.getElementById('chart')!
const problem = document.getElementById('problem')!
const overlays = createOverlays()

type Shown = {
  market: Market
  view: ReturnType<typeof drawMarket>
  take: (trades: readonly Trade[]) => void
}
let shown: Shown | undefined
let feed: (ReturnType<typeof followTrades> & { symbol: string }) | undefined
/** Trades since bars were asked for: the answer may hold them or not. */
let early: Trade[] | undefined
let studies: readonly string[] = []
/** Changes with everything that a late answer must not undo. */
let turn = 0

const showProblem = (retry: () => void) => {
  const { failed = '', retry: label = '' } = window.veltraPage?.texts ?? {}
  const button = document.createElement('button')
  button.textContent = label
  button.onclick = retry
  problem.replaceChildren(failed, button)
  problem.hidden = false
  window.addEventListener('online', retry, { once: true })
}

/** The weeks of the past year are asked for once a study needs them. */
const createWeeks = (market: Market) => {
  let weeks: Promise<readonly Bar[]> | undefined
  return () =>
    (weeks ??= loadBars(market, WEEK).catch(error => {
      weeks = undefined
      throw error
    }))
}
let getWeeks: ReturnType<typeof createWeeks> | undefined

const showStudies = async () => {
  const { view } = shown ?? {}
  if (!view) return
  view.setStudies(
    studies.filter(name => name !== YEAR_STUDY),
    [],
  )
  if (!studies.includes(YEAR_STUDY)) return
  try {
    const weeks = await getWeeks?.()
    if (weeks && view === shown?.view && studies.includes(YEAR_STUDY)) view.setStudies(studies, weeks)
  } catch {
    setTimeout(() => view === shown?.view && void showStudies(), RETRY)
  }
}

const close = () => {
  overlays.detach()
  shown?.view.remove()
  shown = undefined
}

const isShown = ({ symbol, resolution }: Market) =>
  shown?.market.symbol === symbol && shown.market.resolution === resolution

/** Begins before the bars are there, so that none of them misses a trade. */
const follow = (market: Market) => {
  early = []
  const { symbol } = market
  if (feed?.symbol === symbol) return
  feed?.stop()
  const take = (news: Trade[]) => {
    early?.push(...news)
    if (shown?.market.symbol === symbol) shown.take(news)
  }
  feed = { symbol, ...followTrades(market, window.veltraPage?.feeds ?? {}, take, () => void open()) }
}

/** Draws a market in place of the last one. */
const show = (market: Market, bars: Bar[], times: ReturnType<typeof createTimes>) => {
  const range = isShown(market) ? shown?.view.getRange() : undefined
  close()
  const isAlone = window.veltraPage?.isAlone === true
  if (isAlone) root.style.touchAction = 'none'
  const view = drawMarket({ root, market, bars, times, overlays, range, isAlone })

  let frame = 0
  let drawn = bars.length
  const draw = () => {
    frame = 0
    if (shown?.view !== view) return
    view.update(drawn)
    drawn = bars.length
  }
  const take = (news: readonly Trade[]) => {
    for (const trade of news) addTrade(bars, trade, market.resolution * MINUTE)
    frame ||= requestAnimationFrame(draw)
  }
  shown = { market, view, take }
  // Their volume is in the bars, but for the last moment.
  take((early ?? []).map(trade => ({ ...trade, amount: 0 })))
  getWeeks = createWeeks(market)
  void showStudies()
}

/** Loads the market of the record and shows it, or says that it can't. */
const open = async () => {
  const own = ++turn
  const retry = () => {
    if (own === turn) void open()
  }
  const record = window.veltraData!
  const market = readMarket({ ...record, locale: window.veltraPage?.language ?? record.locale })
  problem.hidden = true
  root.ariaBusy = String(!isShown(market))
  follow(market)
  try {
    const times = createTimes(market)
    // The chart keeps the widths of its first texts. Browsers that block fonts have others.
    const font = document.fonts.load(getComputedStyle(root).font).catch(() => [])
    const [bars] = await Promise.all([loadBars(market), font])
    if (own !== turn) return
    const { chartType } = window.veltraData!
    show({ ...market, chartType }, bars, times)
  } catch {
    if (own !== turn) return
    // Bars that are there stay: they are only older.
    if (isShown(market)) setTimeout(retry, RETRY)
    else {
      close()
      showProblem(retry)
    }
  }
  early = undefined
  root.ariaBusy = 'false'
  if (isAwaited) post('chartLoaded')
  isAwaited = false
}

/** The app hides the page until it hears that the page is ready. */
let isAwaited = false

const initialize = () => {
  if (!window.veltraData?.symbol) return post('reload')
  isAwaited = true
  void open()
}

const changeRecord = (change: Partial<PageRecord>) => {
  if (window.veltraData) window.veltraData = { ...window.veltraData, ...change }
}

/** What the app calls. */
Object.assign(window, {
  initialize,
  reloadChart: initialize,
  changeChartType(chartType: ChartType) {
    changeRecord({ chartType })
    shown?.view.setType(chartType)
  },
  changeResolution(minutes: string) {
    changeRecord({ resolution: Number(minutes) })
    if (window.veltraData?.symbol) void open()
  },
  updateStudies(names: readonly string[]) {
    studies = names
    void showStudies()
  },
  resetWebSocket: () => feed?.reset(),
  ...overlays.functions,
})

initialize()
