import { buildEnvironment } from './buildEnvironment'

/** A message for the user that waits in the app. */
export type ContentCard = {
  id: string
  title?: string
  cardDescription?: string
  url?: string
  /** Seconds since the epoch. */
  created: number
  pinned: boolean
  viewed: boolean
  dismissed: boolean
  /** The user may put it away. */
  dismissible: boolean
  extras?: Record<string, string>
}

type Options = { address?: string; request?: typeof fetch }

/** Stands in for the messaging service’s own store of cards: the sandbox exchange keeps them, and what users did with them. */
export const createLocalCards = ({
  address = buildEnvironment.SANDBOX_URL,
  request = (...args) => fetch(...args),
}: Options = {}) => {
  let user: string | undefined
  /** What the user has done with cards counts at once, whatever is still on its way. */
  const marks = new Map<string, Partial<Pick<ContentCard, 'viewed' | 'dismissed'>>>()

  const getPath = (id = '') => `${address}/sandbox/cards/${encodeURIComponent(user ?? '')}/${id}`

  return {
    changeUser(userId: string) {
      if (userId !== user) marks.clear()
      user = userId
    },

    async getCards(): Promise<ContentCard[]> {
      if (!address || !user) return []
      const response = await request(getPath())
      if (!response.ok) throw new Error(`The messaging service answered ${response.status}`)
      const cards = (await response.json()) as ContentCard[]
      return cards.map(card => ({ ...card, ...marks.get(card.id) }))
    },

    mark(id: string, mark: 'viewed' | 'dismissed') {
      if (!address || !user) return
      marks.set(id, { ...marks.get(id), [mark]: true })
      const options = {
        method: 'POST',
        headers: { 'Content-Type': 'application/json' },
        body: JSON.stringify({ [mark]: true }),
      }
      request(getPath(encodeURIComponent(id)), options).catch(() => undefined)
    },
  }
}
