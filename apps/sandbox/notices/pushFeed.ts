import type { Feed } from '../feeds/feed'

/** Hands pushes to whoever names the token of a device. */
export const pushFeed: Feed = (client, { pushes }) => {
  let takeNext = (): object[] => []
  return {
    receive({ token }) {
      if (typeof token === 'string') takeNext = pushes.follow(token)
    },
    beat() {
      takeNext().forEach(client.send)
    },
  }
}
