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
  let lastMark: Promise<unknown> = Promise.resolve()

  const getPath = (id = '') => `${address}/sandbox/cards/${encodeURIComponent(user ?? '')}/${id}`

  return {
    changeUser(userId: string) {
      user = userId
    },

    async getCards(): Promise<ContentCard[]> {
      if (!address || !user) return []
      // A card that was just put away would come back.
      await lastMark
      const response = await request(getPath())
      if (!response.ok) throw new Error(`The messaging service answered ${response.status}`)
      return (await response.json()) as ContentCard[]
    },

    mark(id: string, mark: 'viewed' | 'dismissed') {
      if (!address || !user) return
      const options = {
        method: 'POST',
        headers: { 'Content-Type': 'application/json' },
        body: JSON.stringify({ [mark]: true }),
      }
      const sent = request(getPath(encodeURIComponent(id)), options).catch(() => undefined)
      lastMark = Promise.all([lastMark, sent])
    },
  }
}
